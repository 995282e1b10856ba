const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { resolveRequest } = config.resolver;
const memoCache = require.resolve('./src/content/memoCache.ts');

// A module is read when something in it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// What the React Compiler memoises must be forgotten when the language changes: see memoCache.ts.
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'react/compiler-runtime' && context.originModulePath !== memoCache) {
    return { type: 'sourceFile', filePath: memoCache };
  }
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
