const { readFileSync } = require('node:fs');
const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The bundler's cache knows files by their content. What gets written into them from outside belongs to its key too,
// else a build goes on with yesterday's app.json or settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([readFileSync(path.join(__dirname, 'app.json'), 'utf8'), settings]);

module.exports = config;
