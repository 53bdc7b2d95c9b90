// Suites run side by side, each against a marketplace of its own: every worker has its port.
const { default: Constants } = require('expo-constants');
Constants.expoConfig.extra.settings.apiUrl = `http://127.0.0.1:${18000 + Number(process.env.JEST_WORKER_ID)}/api/`;
