const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings are written into the scripts: scripts made with other settings must not come from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// An app's script is bundled while the app compiles, and on a phone nothing can stand in for the server's address.
const isForRelease = process.argv.includes('export:embed') && process.env.NODE_ENV === 'production';
if (isForRelease && !process.env.EXPO_PUBLIC_HOST)
  throw new Error('The app has no server: write the address into .env.local, as EXPO_PUBLIC_HOST=https://…');

module.exports = config;
