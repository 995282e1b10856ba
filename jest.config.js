const alias = { '^@/(.*)$': '<rootDir>/src/$1' };

/** Decisions and the local back end run as they do in service: in plain Node.js, without the phone's toolkit. */
const plain = ['<rootDir>/backend', '<rootDir>/scripts', '<rootDir>/src/rules'];

module.exports = {
  // A busy machine is slow, not wrong. There, the runner may also say that "a worker process has failed to exit
  // gracefully": nothing was left open, but giving back its memory took a worker longer than half a second.
  testTimeout: 30_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      roots: ['<rootDir>/src'],
      testMatch: ['**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ['/node_modules/', '/src/rules/'],
      moduleNameMapper: {
        ...alias,
        // The preset's own reader drops brackets from the paths of files, such as "vumaro-main (1)".
        '^stacktrace-js$': '<rootDir>/src/testing/stackTrace.ts',
        '^@react-native-async-storage/async-storage$':
          '@react-native-async-storage/async-storage/jest/async-storage-mock',
      },
    },
    {
      displayName: 'node',
      testEnvironment: 'node',
      roots: plain,
      testMatch: ['**/*.test.ts'],
      moduleNameMapper: alias,
      transform: {
        '\\.[jt]sx?$': [
          'babel-jest',
          {
            configFile: false,
            presets: ['babel-preset-expo'],
            caller: { name: 'metro', bundler: 'metro', platform: 'web', isServer: true },
          },
        ],
      },
      // These come as ES modules only, which the test runner cannot load as they are.
      transformIgnorePatterns: ['/node_modules/(?!(jose|cookie)/)'],
    },
  ],
};
