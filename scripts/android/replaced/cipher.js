// Gives `standIns.cipher` to whatever imports `react-native-quick-crypto`.
module.exports = globalThis.standIns.cipher;
