// Serves `react-native-worklets` from `standIns.worklets`, a global that must exist before the
// bundle runs.
module.exports = globalThis.standIns.worklets;
