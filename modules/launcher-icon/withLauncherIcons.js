/**
 * Adds switchable launcher icons to the native projects that Expo generates, from a list of names.
 * Each name becomes an alias of the main activity in the Android manifest and an alternate icon in
 * the iOS Info.plist. Both edits only refer to images, so files with matching names must be in the
 * native projects.
 */
const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

const launcher = {
  action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
  category: [{ $: { 'android:name': 'android.intent.category.LAUNCHER' } }],
};
const isLauncher = ({ category = [] }) =>
  category.some(({ $ }) => $['android:name'] === launcher.category[0].$['android:name']);

/** On Android, each icon is an activity alias. The main activity itself is removed from the launcher. */
const withAliases = (config, icons) =>
  withAndroidManifest(config, (change) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(change.modResults);
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(change.modResults);
    // Drops only the launcher filters; the activity keeps its others.
    activity['intent-filter'] = activity['intent-filter']?.filter((filter) => !isLauncher(filter));
    // Only `Default` starts enabled, so a single icon shows at first. The list replaces any
    // aliases already in the manifest.
    application['activity-alias'] = ['Default', ...icons].map((name) => ({
      $: {
        'android:name': `.icon.${name}`,
        'android:targetActivity': activity.$['android:name'],
        'android:enabled': String(name === 'Default'),
        'android:exported': 'true',
        'android:icon': name === 'Default' ? '@mipmap/ic_launcher' : `@mipmap/icon_${name.toLowerCase()}`,
      },
      'intent-filter': [launcher],
    }));
    return change;
  });

const withAlternateIcons = (config, icons) =>
  withInfoPlist(config, (change) => {
    const alternates = Object.fromEntries(icons.map((name) => [name, { CFBundleIconFiles: [name] }]));
    for (const key of ['CFBundleIcons', 'CFBundleIcons~ipad']) {
      // Keeps the other entries, such as a primary icon, and replaces the alternates. iPads have
      // their own key.
      change.modResults[key] = { ...change.modResults[key], CFBundleAlternateIcons: alternates };
    }
    return change;
  });

/** Declares the launcher icons that the app can switch to, besides its default one. */
module.exports = (config, { icons }) => withAlternateIcons(withAliases(config, icons), icons);
