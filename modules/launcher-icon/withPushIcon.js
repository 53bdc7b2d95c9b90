const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Android draws push messages with this icon, all in white; without one it would be a white square. */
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
