const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The page uses the app's own packages.
const app = resolve(__dirname, '../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(app, 'node_modules')];
config.resolver.nodeModulesPaths = [resolve(app, 'node_modules')];

module.exports = config;
