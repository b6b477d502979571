const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the code while it is compiled, so a compiled file only serves the settings it was made with.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');

// While developing, Expo reads the settings files once more as modules, but without the environment. The app would then ask
// for its services at the port in `.env`, whatever SANDBOX_PORT says. Files that nobody watches are no modules.
config.watcher.additionalExts = [];

config.resolver.assetExts.push('html');

if (process.env.PHONE_IN_NODE) config.resolver.resolveRequest = require('./scripts/android/replaced');

module.exports = config;
