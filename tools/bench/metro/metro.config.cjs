const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(__dirname, '../../..')];
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name.endsWith('/platform/fonts') ? resolve(__dirname, 'fonts.ts') : name, platform);
module.exports = config;
