import type { ExpoConfig } from 'expo/config';
import { withAppBuildGradle } from 'expo/config-plugins';

const env = process.env;

const apiUrl =
  env.TMP_API_URL ||
  (env.KELVO_SITE_ORIGIN ? new URL('/api/', env.KELVO_SITE_ORIGIN).href : 'http://127.0.0.1:8124/api/');

/** The server's URL without `api/`, but with the trailing slash: pictures and videos are there. */
const serverUrl = apiUrl.replace(/api\/$/, '');

/**
 * All settings of a build; the defaults fit the local marketplace. The app reads them from `src/settings.ts`. A service
 * without a key is switched off.
 */
const settings = {
  apiUrl,
  apiCredential: env.KELVO_API_CREDENTIAL || 'kelvo:local',
  signaturePrefix: env.KELVO_SIGNATURE_PREFIX || 'PPPPPPPPPPP',
  signatureSuffix: env.KELVO_SIGNATURE_SUFFIX || 'SSSSSSSSSSS',
  timeStampSuffix: env.KELVO_TIME_STAMP_SUFFIX || 'ß',
  siteOrigin: env.KELVO_SITE_ORIGIN || 'https://kelvo.example',
  stagingHost: env.KELVO_STAGING_HOST || '',
  noPhotoUrl: `${env.KELVO_SITE_ORIGIN ? `${env.KELVO_SITE_ORIGIN}/` : serverUrl}img/nopic.png`,
  helpPicturesUrl: env.KELVO_HELP_PICTURES_URL || serverUrl,
  mapTilesUrl: env.KELVO_MAP_TILES_URL || '/tiles/{z}/{x}/{y}.png',
  videoThumbnailOrigin: env.KELVO_VIDEO_THUMBNAIL_ORIGIN || serverUrl.replace(/\/$/, ''),
  videoPlayerUrl: env.KELVO_VIDEO_PLAYER_URL || `${serverUrl}embed/`,
  idramReceiverId: env.KELVO_IDRAM_RECEIVER_ID || '100000000',
  telcellLinkUrl: env.KELVO_TELCELL_LINK_URL || 'https://telcell.example/',
  imIDOrigin: env.KELVO_IMID_ORIGIN || 'https://imid.example',
  storePackageId: env.KELVO_STORE_PACKAGE_ID || 'com.kelvo.app',
  supportMail: env.KELVO_SUPPORT_MAIL || 'support@kelvo.example',
  copyright: env.KELVO_COPYRIGHT || '© 2024 – {{year}} Kelvo',
  sentryDsn: env.KELVO_SENTRY_DSN || '',
  mixpanelToken: env.KELVO_MIXPANEL_TOKEN || '',
  postHogKey: env.KELVO_POSTHOG_KEY || '',
  postHogHost: env.KELVO_POSTHOG_HOST || '',
  googleClientId: env.KELVO_GOOGLE_CLIENT_ID || '',
  googleIosClientId: env.KELVO_GOOGLE_IOS_CLIENT_ID || '',
  facebookAppId: env.KELVO_FACEBOOK_APP_ID || '',
  personaTemplateId: env.KELVO_PERSONA_TEMPLATE_ID || '',
  personaEnvironmentId: env.KELVO_PERSONA_ENVIRONMENT_ID || '',
};

export type Settings = typeof settings;

/** Tells builds apart, for the stores and when the app checks for an update. */
const buildNumber = Number(env.KELVO_BUILD_NUMBER || 1);
if (!Number.isInteger(buildNumber) || buildNumber < 1 || buildNumber > 2_100_000_000)
  throw new Error('KELVO_BUILD_NUMBER must be a whole number from 1 to 2100000000.');

const face = (name: string, weight: number) => ({ path: `src/img/fonts/Kelvo-${name}.ttf`, weight });
const faces = [face('Regular', 400), face('Medium', 500), face('SemiBold', 600), face('Bold', 700)];

/** On Android each family also contains the heavier fonts, so that `fontWeight` picks a real one. */
const fonts = {
  ios: { fonts: faces.map(({ path }) => path) },
  android: {
    fonts: ['Regular', 'Medium', 'SemiBold', 'Bold'].map((name, i) => ({
      fontFamily: `Kelvo-${name}`,
      fontDefinitions: faces.slice(i),
    })),
  },
};

/** The launcher icons that remote settings can choose, besides the default one. */
const launcherIcons = [
  'NYKelvo',
  'NYKelvo1',
  'NYKelvo2',
  'NYKelvo3',
  'NYKelvo4',
  'NYKelvo5',
  'ValentineKelvo',
  'WomenKelvo',
];

/** Added only with their keys, as these plugins fail without them. */
const signInPlugins: ExpoConfig['plugins'] = [];
if (settings.googleIosClientId) {
  const iosUrlScheme = settings.googleIosClientId.split('.').reverse().join('.');
  signInPlugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
}
if (settings.facebookAppId) {
  signInPlugins.push([
    'react-native-fbsdk-next',
    {
      appID: settings.facebookAppId,
      clientToken: env.KELVO_FACEBOOK_CLIENT_TOKEN,
      displayName: 'Kelvo',
      scheme: `fb${settings.facebookAppId}`,
      isAutoInitEnabled: false,
      autoLogAppEventsEnabled: false,
      advertiserIDCollectionEnabled: false,
      iosUserTrackingPermission: false,
    },
  ]);
}

/** Push messages, remote settings and analytics need the files that the Firebase console gives for each system. */
const firebaseFiles = { android: env.KELVO_FIREBASE_ANDROID_FILE, ios: env.KELVO_FIREBASE_IOS_FILE };
const hasFirebase = !!firebaseFiles.android && !!firebaseFiles.ios;
const firebasePlugins = hasFirebase
  ? ['@react-native-firebase/app', '@react-native-firebase/messaging', './modules/launcher-icon/withPushIcon']
  : [];

/**
 * Why the app asks for each permission, in its languages. It never asks for motion data, but a package could, so the
 * App Store wants a reason for that, too.
 */
const reasons = {
  en: {
    NSLocationWhenInUseUsageDescription: 'Kelvo shows where you are on the map.',
    NSCameraUsageDescription:
      'Kelvo takes the photos that you add to ads, pages and messages, and those that prove who you are.',
    NSPhotoLibraryUsageDescription: 'Kelvo shows your photos, so that you can add them to ads, pages and messages.',
    NSMotionUsageDescription: 'Kelvo only shows where you are on the map, and doesn’t follow how you move.',
  },
  ru: {
    NSLocationWhenInUseUsageDescription: 'Kelvo показывает на карте, где вы находитесь.',
    NSCameraUsageDescription:
      'Kelvo снимает фотографии, которые вы добавляете в объявления, страницы и сообщения, и те, что подтверждают вашу личность.',
    NSPhotoLibraryUsageDescription:
      'Kelvo показывает ваши фотографии, чтобы вы могли добавить их в объявления, страницы и сообщения.',
    NSMotionUsageDescription:
      'Kelvo только показывает на карте, где вы находитесь, и не следит за тем, как вы двигаетесь.',
  },
  hy: {
    NSLocationWhenInUseUsageDescription: 'Kelvo-ն քարտեզի վրա ցույց է տալիս, թե որտեղ եք Դուք։',
    NSCameraUsageDescription:
      'Kelvo-ն լուսանկարում է այն, ինչ Դուք ավելացնում եք հայտարարություններին, էջերին և հաղորդագրություններին, և այն, ինչ հաստատում է Ձեր ինքնությունը։',
    NSPhotoLibraryUsageDescription:
      'Kelvo-ն ցույց է տալիս Ձեր լուսանկարները, որպեսզի կարողանաք դրանք ավելացնել հայտարարություններին, էջերին և հաղորդագրություններին։',
    NSMotionUsageDescription:
      'Kelvo-ն միայն քարտեզի վրա ցույց է տալիս, թե որտեղ եք Դուք, և չի հետևում, թե ինչպես եք շարժվում։',
  },
};

/** Links to the site open the app. */
const siteHost = new URL(settings.siteOrigin).host;
const siteHosts = [siteHost, `www.${siteHost}`];

/** The paths that open in the app; Android opens all others in the browser. */
const sitePaths = [
  ...['/', '/saved-items', '/add-item', '/messages', '/account'].map((path) => ({ path })),
  { pathPrefix: '/write-review/' },
  ...['', '/am', '/ru', '/en'].flatMap((language) =>
    ['item', 'user', 'u', 'category'].map((kind) => ({ pathPrefix: `${language}/${kind}/` })),
  ),
];

const config: ExpoConfig = {
  name: 'Kelvo',
  slug: 'kelvo',
  scheme: 'kelvo',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single' },
  icon: './src/img/app/icon.png',
  android: {
    package: 'com.kelvo.app',
    versionCode: buildNumber,
    ...(hasFirebase && { googleServicesFile: firebaseFiles.android }),
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: siteHosts.flatMap((host) => sitePaths.map((path) => ({ scheme: 'https', host, ...path }))),
      },
    ],
    blockedPermissions: [
      // For React Native's developer menu, which a release doesn't have.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // For the advertising ID: some packages request this permission even if the ID is switched off.
      'com.google.android.gms.permission.AD_ID',
    ],
    adaptiveIcon: { foregroundImage: './src/img/app/adaptive_icon.png', backgroundColor: '#0181FF' },
  },
  ios: {
    usesAppleSignIn: true,
    // Without it, iOS reports the light theme even in dark mode.
    userInterfaceStyle: 'automatic',
    bundleIdentifier: 'com.kelvo.app',
    buildNumber: String(buildNumber),
    infoPlist: {
      // Lets iOS show its own pickers and dialogs in the phone's language.
      CFBundleAllowMixedLocalizations: true,
      // Otherwise PostHog watches for taps on push messages from the start, even without a key.
      'com.posthog.posthog.CAPTURE_PUSH_NOTIFICATION_OPENED': false,
      ...(hasFirebase && { UIBackgroundModes: ['remote-notification'] }),
    },
    associatedDomains: siteHosts.map((host) => `applinks:${host}`),
    ...(hasFirebase && {
      googleServicesFile: firebaseFiles.ios,
      entitlements: { 'aps-environment': 'production' },
    }),
  },
  locales: Object.fromEntries(Object.entries(reasons).map(([language, ios]) => [language, { ios }])),
  plugins: [
    [
      'expo-build-properties',
      {
        ios: {
          // Without it, builds made with Xcode 27 crash at the start.
          enableSceneSupport: true,
          // Firebase's libraries link only this way.
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging', 'RNFBRemoteConfig'],
        },
      },
    ],
    ['expo-font', fonts],
    ...signInPlugins,
    ...firebasePlugins,
    ['expo-splash-screen', { image: './src/img/white_logo.png', imageWidth: 104, backgroundColor: '#0181FF' }],
    ['./modules/launcher-icon/withLauncherIcons', { icons: launcherIcons }],
    './modules/telcell-launcher/withPaymentApps',
    [
      'expo-location',
      {
        locationWhenInUsePermission: reasons.en.NSLocationWhenInUseUsageDescription,
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: reasons.en.NSMotionUsageDescription,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: reasons.en.NSPhotoLibraryUsageDescription,
        cameraPermission: reasons.en.NSCameraUsageDescription,
        microphonePermission: false,
      },
    ],
    // Android's maps crash without a key; with an invalid key they only stay empty.
    ['react-native-maps', { androidGoogleMapsApiKey: env.KELVO_GOOGLE_MAPS_KEY || 'none' }],
  ],
  extra: { settings },
};

/**
 * The identity SDK adds the repository of its libraries only to its own Gradle project, but the app's project needs it,
 * too.
 */
const identityRepositories = `
project(':react-native-persona').repositories.withType(MavenArtifactRepository) { kit ->
    repositories.maven { url = kit.url }
}
`;

export default withAppBuildGradle(config, (change) => {
  const { contents } = change.modResults;
  change.modResults.contents = contents.replace(identityRepositories, '') + identityRepositories;
  return change;
});
