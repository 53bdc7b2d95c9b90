// Test files run in parallel, each with its own marketplace: the port depends on the process.
const { default: Constants } = require('expo-constants');
const port = 10_000 + (process.pid % 20_000);
Constants.expoConfig.extra.settings.apiUrl = `http://127.0.0.1:${port}/api/`;
