/**
 * Sets up Jest as three projects, for the app, the development server and the webkit code, each
 * with its own folder and transforms. These name patterns become one alternation inside a negative
 * lookahead, so Babel also transforms the packages that match, while the rest of node_modules is
 * left as it is.
 */
const untranspiled = [
  'react-native(-.*)?',
  '@react-native.*',
  '@invertase/.*',
  'react-airplay',
  'expo',
  '@expo/.*',
  'expo-.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  'react-redux',
  'redux',
  'redux-saga',
  '@redux-saga/.*',
  'reselect',
  'firebase',
  '@firebase/.*',
  'lodash-es',
  'date-fns',
].join('|');

// The first pattern that fits a module's name wins: `@/platform/splash` becomes its `fake`, but
// `@/platform/buildSettings/types` has one more slash and gets the real file.
module.exports = {
  // The first test of a file also loads the app, beside builds that want every core.
  testTimeout: 120_000,
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      roots: ['<rootDir>/src'],
      moduleNameMapper: {
        '^@/platform/([\\w-]+)$': '<rootDir>/src/platform/$1/fake',
        '^@/(.*)$': '<rootDir>/src/$1',
      },
      transform: { '\\.mjs$': 'babel-jest' },
      testPathIgnorePatterns: ['/node_modules/', '<rootDir>/src/webkit/'],
      transformIgnorePatterns: [`node_modules/(?!(${untranspiled})/)`],
    },
    {
      displayName: 'server',
      testEnvironment: 'node',
      roots: ['<rootDir>/dev-server'],
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
      transformIgnorePatterns: ['node_modules/(?!(lodash-es|date-fns)/)'],
    },
    {
      displayName: 'webkit',
      testEnvironment: 'jsdom',
      roots: ['<rootDir>/src/webkit'],
      moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
      transform: {
        '\\.css$': '<rootDir>/src/webkit/testing/cssTransform.cjs',
        '\\.[jt]sx?$': 'babel-jest',
      },
      transformIgnorePatterns: ['node_modules/(?!(lodash-es)/)'],
    },
  ],
};
