import type { ExpoConfig } from 'expo/config';

const env = process.env;

/** The service's URL, by default that of `npm run service`. "" means the host that serves the app. */
const service = env.QV_SERVICE ?? 'http://localhost:4040';

/** All URLs, keys and switches of the build. README.md describes them. */
const extra = {
  features: {
    enableStorybook: env.WITH_CATALOGUE === '1',
    enablePreserveReviewsSortOrder: env.QV_PRESERVE_REVIEWS_SORT_ORDER === '1',
    enableCameraDebug: env.QV_CAMERA_DEBUG === '1',
    enableBulkImport: env.QV_BULK_IMPORT !== '0',
  },
  qv: {
    apiBaseURI: env.QV_API_BASE_URI ?? `${service}/api`,
    clientID: env.QV_CLIENT_ID ?? 'quorvel-app',
    desktopBaseURI: env.QV_DESKTOP_BASE_URI ?? `${service}/web`,
    edgeUrl: env.QV_EDGE_URL ?? `${service}/share`,
    imageBaseUrl: env.QV_IMAGE_BASE_URL ?? `${service}/images`,
    /** Pages on this domain and its subdomains, except the support site, open with the member signed in. */
    domain: env.QV_DOMAIN || 'localhost',
    /** Both end with "/". */
    supportUrl: env.QV_SUPPORT_URL ?? `${service}/web/support/`,
    forumUrl: env.QV_FORUM_URL ?? `${service}/web/forum/`,
    auctionPricesUrl: env.QV_AUCTION_PRICES_URL ?? `${service}/web`,
    useFixtures: env.QV_USE_FIXTURES === '1',
  },
  mixpanel: { projectToken: env.QV_MIXPANEL_TOKEN ?? '' },
  bugsnag: { apiKey: env.QV_BUGSNAG_API_KEY ?? '' },
  adjustAppToken: env.QV_ADJUST_APP_TOKEN ?? '',
  adjust: {
    attributionUrl: env.QV_ADJUST_ATTRIBUTION_URL ?? '',
    accountCreatedToken: env.QV_ADJUST_ACCOUNT_CREATED_TOKEN ?? '',
    bottlesAddedToken: env.QV_ADJUST_BOTTLES_ADDED_TOKEN ?? '',
    reviewAddedToken: env.QV_ADJUST_REVIEW_ADDED_TOKEN ?? '',
  },
  iterableUrl: env.QV_ITERABLE_URL ?? `${service}/messaging`,
  /** The API of the inbox. `iterableUrl` only identifies links in the members' mails. */
  iterableApiUrl: env.QV_ITERABLE_API_URL ?? `${service}/messaging`,
  iterableApiKey: env.QV_ITERABLE_API_KEY ?? '',
  /** Set for builds that are driven by UI tests: reduced motion, no crash reports. */
  isUiTest: env.QV_UI_TEST === '1',
};

export type BuildConfiguration = typeof extra;

const { iterableUrl, iterableApiUrl } = extra;
const localAddresses = Object.entries({ ...extra.qv, iterableUrl, iterableApiUrl })
  // Includes empty variables, for example when a build's secrets are missing.
  .filter(([, value]) => /localhost|^\/|^$/.test(String(value)))
  .map(([name]) => name);

// Gradle evaluates this file again: if the variables were set for `prebuild` only, members would get the local service.
if (env.QV_STORE === '1' && localAddresses.length) {
  throw new Error(
    `QV_STORE: without a variable these are empty or still name the local service: ${localAddresses.join(', ')}`,
  );
}

/** The service's web pages for which the app has a screen. Others, such as terms and help, open in the browser. */
const linkPages = [
  ...['default', 'emailvalidate', 'list', 'note', 'user', 'wine'].map((page) => ({ path: `/${page}.asp` })),
  ...['/b', '/n', '/w'].map((path) => ({ path })),
  ...['/m/wines/', '/m/notes/'].map((pathPrefix) => ({ pathPrefix })),
];

/** Short links with any path: the app resolves them. Skips URLs without a host, which only browser builds have. */
const shortLinks = [extra.qv.edgeUrl, extra.iterableUrl]
  .filter((address) => URL.canParse(address))
  .map((address) => new URL(address))
  .map(({ protocol, hostname, port, pathname }) => ({
    scheme: protocol.slice(0, -1),
    host: hostname,
    ...(port && { port }),
    pathPrefix: pathname,
  }));

/** Android combines all hosts with all paths of a filter, so those that belong together need their own filter. */
const opens = (data: object[]) => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data,
});

const config: ExpoConfig = {
  name: 'Quorvel',
  slug: 'quorvel',
  scheme: 'quorvel',
  version: '1.0.0',
  orientation: 'default',
  icon: './assets/images/icon.png',
  userInterfaceStyle: 'light',
  backgroundColor: '#ffffff',
  android: {
    package: 'com.quorvel.app',
    versionCode: Number(env.QV_BUILD ?? 1),
    adaptiveIcon: { foregroundImage: './assets/images/adaptive-icon.png', backgroundColor: '#ffffff' },
    intentFilters: [
      opens(
        [extra.qv.domain, `*.${extra.qv.domain}`].flatMap((host) =>
          linkPages.map((page) => ({ scheme: 'https', host, ...page })),
        ),
      ),
      ...shortLinks.map((link) => opens([link])),
    ],
    // Without it the app runs, but gets no notifications.
    googleServicesFile: env.QV_GOOGLE_SERVICES,
    // Only the tools of development builds draw over other apps, and those builds keep the permission anyway.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
  },
  ios: {
    bundleIdentifier: 'com.quorvel.app',
    buildNumber: env.QV_BUILD ?? '1',
    config: { usesNonExemptEncryption: false },
    supportsTablet: true,
    associatedDomains: env.QV_DOMAIN
      ? [env.QV_DOMAIN, `*.${env.QV_DOMAIN}`, ...shortLinks.map(({ host }) => host)].map((host) => `applinks:${host}`)
      : undefined,
  },
  web: { output: 'single', favicon: './assets/images/favicon.png' },
  plugins: [
    './plugins/withConfigChanges',
    // Before `expo-splash-screen`: plugins apply from last to first, and this one removes a listener that the other sets.
    './plugins/withMainActivityFixes',
    './plugins/withMarketingNotifications',
    './plugins/withMeasuredTextWidths',
    [
      'expo-build-properties',
      {
        ios: {
          // iOS ends apps built with Xcode 27 or newer that don't use scenes. From SDK 58 on, all do.
          enableSceneSupport: true,
          // Expo's prebuilt frameworks lack privacy manifests and a signature, without which the store rejects new apps.
          usePrecompiledModules: false,
        },
      },
    ],
    ['expo-router', { sitemap: false }],
    [
      'expo-camera',
      {
        cameraPermission: 'Quorvel uses the camera to read wine labels and barcodes, and to take photos that you add.',
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    ['expo-image-picker', { microphonePermission: false }],
    // All texts are English: phones set to Arabic or Hebrew would show them in mirrored screens.
    ['expo-localization', { supportsRTL: false }],
    [
      'expo-media-library',
      {
        photosPermission: 'Quorvel opens the photos that you choose for wine labels, reports and your profile.',
        savePhotosPermission: 'Quorvel saves the label photos that you take, if you have turned that on.',
        // Android's photo picker hands over the selected pictures, so the app needs no access to the others.
        granularPermissions: [],
      },
    ],
    // Android shows only the icon's silhouette: that of the app's own icon would be a square.
    ['expo-notifications', { icon: './assets/images/notification-icon.png', color: '#773344' }],
    'expo-screen-orientation',
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-sqlite',
    ['expo-splash-screen', { image: './assets/images/splash-icon.png', backgroundColor: '#ffffff', imageWidth: 200 }],
  ],
  experiments: { reactCompiler: true, typedRoutes: false },
  extra,
};

export default config;
