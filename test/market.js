// Suites run side by side, each against a marketplace of its own: every worker of every run is a process with its port.
const { default: Constants } = require('expo-constants');
const port = 10_000 + (process.pid % 20_000);
Constants.expoConfig.extra.settings.apiUrl = `http://127.0.0.1:${port}/api/`;
