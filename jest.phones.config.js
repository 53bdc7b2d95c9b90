const { moduleNameMapper, transformIgnorePatterns } = require('./jest.config');

/**
 * Tests the app as on Android and iPhones: with the files for these systems (`.android`, `.ios`), and React Native's
 * views instead of a browser's.
 */
module.exports = {
  // The marketplace and the app's timers would keep Jest running.
  forceExit: true,
  projects: ['android', 'ios'].map((platform) => ({
    preset: `jest-expo/${platform}`,
    setupFiles: ['./test/phones/modules.js'],
    testMatch: ['<rootDir>/test/phones/*.test.tsx'],
    moduleNameMapper: { '\\.svg$': moduleNameMapper['\\.svg$'] },
    transformIgnorePatterns,
  })),
};
