/** What app.json cannot say, because it depends on where the back end is. */
module.exports = ({ config }) => {
  const address = process.env.EXPO_PUBLIC_BACKEND_URL ?? '';
  const [, host] = address.match(/^https:\/\/([^:/]+)/) ?? [];
  if (host) {
    // Shared links are made by the back end, and open in the app.
    const data = ['/p/', '/c/'].map((pathPrefix) => ({ scheme: 'https', host, pathPrefix }));
    config.android.intentFilters = [
      { action: 'VIEW', autoVerify: true, data, category: ['BROWSABLE', 'DEFAULT'] },
    ];
  }
  // For a trial in a network of one's own; everything then travels readable by others there.
  if (process.env.ALLOW_HTTP === '1') {
    config.plugins.push(['expo-build-properties', { android: { usesCleartextTraffic: true } }]);
  }
  return config;
};
