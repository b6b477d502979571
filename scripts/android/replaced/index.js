/**
 * Finds the modules for an app that runs on the phone in Node. There is no native code there, so a file beside this one
 * takes the place of each module that calls it.
 */
const { join } = require('node:path');

// An update of a package may remove one of these modules. `require.resolve` then fails with its name.
const replaced = new Map(
  Object.entries({
    'react-native-worklets/src/index.ts': 'worklets',
    'react-native-quick-crypto/src/index.ts': 'cipher',
    'react-native-webrtc/src/index.ts': 'calls',
    'react-native-reanimated/src/WorkletEventHandler.ts': 'eventHandler',
    'react-native-reanimated/src/updateProps/updateProps.ts': 'updateProps',
    'react-native-reanimated/src/platformFunctions/scrollTo.ts': 'scrollTo',
  }).map(([module, standIn]) => [require.resolve(module), join(__dirname, `${standIn}.js`)]),
);

module.exports = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  // A stand-in may import the module that it replaces.
  const standIn =
    platform === 'android' && !context.originModulePath.startsWith(__dirname) && replaced.get(found.filePath);
  return standIn ? { type: 'sourceFile', filePath: standIn } : found;
};
