// Hands `standIns.calls` to the bundle in place of `react-native-webrtc`, whose native code is
// missing here.
module.exports = globalThis.standIns.calls;
