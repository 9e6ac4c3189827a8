const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Modules load when they are first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The settings are written into the code as it is compiled. Without this a build would ship those of the build before.
config.cacheVersion += Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
  .join();

// The documents' client brings an engine for search patterns along, as large as a dozen screens. Only its pipeline queries
// run it, and the app reads single documents.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 're2js' ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
