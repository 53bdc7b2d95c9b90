const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** The icon of push messages. Android draws it all in white, so the app's normal icon would be a white square. */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'com.google.firebase.messaging.default_notification_icon',
      '@drawable/push_icon',
      'resource',
    );
    return change;
  });
