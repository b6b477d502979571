const { WorkletEventHandler } = require('react-native-reanimated/src/WorkletEventHandler');

/** The package's own handlers wait for native code, so the phone in Node hears of each handler and calls it itself. */
exports.WorkletEventHandler = class extends WorkletEventHandler {
  registerForEvents(view) {
    globalThis.standIns.listen(view, this);
  }
  unregisterFromEvents(view) {
    globalThis.standIns.leave(view, this);
  }
};
