const { readFileSync } = require('node:fs');
const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const bundlesRelease = process.argv.includes('export:embed');
const address = process.env.EXPO_PUBLIC_BACKEND_URL ?? '';
if (bundlesRelease && !address.startsWith('https://') && process.env.ALLOW_HTTP !== '1') {
  console.warn(
    'This app will reach no back end: a release build speaks https only, and none is set.\n' +
      'Set EXPO_PUBLIC_BACKEND_URL=https://… or, for a trial in your own network, ALLOW_HTTP=1 with an http address.',
  );
}

const config = getDefaultConfig(__dirname);
const { resolveRequest } = config.resolver;
// The program that plays animations in browsers.
config.resolver.assetExts.push('wasm');
const memoCache = path.join(__dirname, 'src/content/memoCache.ts');
const suspenseFallback = path.join(__dirname, 'src/components/SuspenseFallback.tsx');
const screenOfAddress = path.join(__dirname, 'src/platform/screenOfAddress.ts');

// On a line that breaks off, the phone's own fetch of the Expo package gives half an answer for a whole one.
process.env.EXPO_PUBLIC_USE_RN_FETCH ??= '1';

// Without this, a module reads at once whatever it imports as a default: see getTransformOptions below.
process.env.EXPO_UNSTABLE_LIVE_BINDINGS ??= '0';

// The bundler's cache knows files by their content. What gets written into them from outside belongs to its key too,
// else a build goes on with yesterday's app.json or settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([readFileSync(path.join(__dirname, 'app.json'), 'utf8'), settings]);

// A module is read when something in it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.resolver.resolveRequest = (context, name, platform) => {
  // What the React Compiler memoises must be forgotten when the language changes: see memoCache.ts.
  if (name === 'react/compiler-runtime' && context.originModulePath !== memoCache) {
    return { type: 'sourceFile', filePath: memoCache };
  }
  // While the code of a screen loads, the router would show nothing, and it takes no other view for that.
  if (name.endsWith('/views/SuspenseFallback')) return { type: 'sourceFile', filePath: suspenseFallback };
  // The router's own reading of addresses takes longer with every screen that the app has.
  if (name.endsWith('/fork/getStateFromPath') && context.originModulePath !== screenOfAddress) {
    return { type: 'sourceFile', filePath: screenOfAddress };
  }
  // Only the router's native tabs use it, which this app does not have, and it would bring a font of 1 MB.
  if (name === 'expo-symbols') return { type: 'empty' };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
