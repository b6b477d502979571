// Replaces Reanimated's `scrollTo` module under the same export name, so its importers needn't
// change.
exports.scrollTo = globalThis.standIns.scrollTo;
