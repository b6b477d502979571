/**
 * Wraps the package's real module with `standIns.updateProps`; a require from this folder isn't
 * redirected, so it doesn't end up here again.
 */
const original = require('react-native-reanimated/src/updateProps/updateProps');

module.exports = globalThis.standIns.updateProps(original);
