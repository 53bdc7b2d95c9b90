const { moduleNameMapper, transformIgnorePatterns } = require('./jest.config');

/** The app as Android and iPhones get it: with their own files, and React Native's views in place of a browser's. */
module.exports = {
  // The marketplace and the app's timers go on.
  forceExit: true,
  projects: ['android', 'ios'].map((platform) => ({
    preset: `jest-expo/${platform}`,
    setupFiles: ['./test/phones/modules.js'],
    testMatch: ['<rootDir>/test/phones/*.test.tsx'],
    moduleNameMapper: { '\\.svg$': moduleNameMapper['\\.svg$'] },
    transformIgnorePatterns,
  })),
};
