const { WorkletEventHandler } = require('react-native-reanimated/src/WorkletEventHandler');

/** Without native code the package's own handlers hear nothing. */
exports.WorkletEventHandler = class extends WorkletEventHandler {
  registerForEvents(view) {
    globalThis.standIns.listen(view, this);
  }
  unregisterFromEvents(view) {
    globalThis.standIns.leave(view, this);
  }
};
