import type { ExpoConfig } from 'expo/config';
import identity from './src/app/identity.json';

const { displayName, version, buildVersion, scheme } = identity;
const { env } = process;

const WHITE = '#ffffff';
const BRAND = '#0e948c';

/** From this the native projects are made anew at each build. The settings come from the environment or from .env. */
const config: ExpoConfig = {
  name: displayName,
  slug: 'dovrela',
  version,
  platforms: ['android', 'ios'],
  orientation: 'portrait',
  icon: 'native/images/icon.png',
  primaryColor: BRAND,
  // The build tool takes src/app for the pages of its own router, which this app does not use.
  extra: { router: { root: 'app' } },
  android: {
    package: env.EXPO_PUBLIC_ANDROID_PACKAGE,
    versionCode: buildVersion.android,
    googleServicesFile: env.GOOGLE_SERVICES_JSON,
    adaptiveIcon: {
      foregroundImage: 'native/images/mark.png',
      monochromeImage: 'native/images/mark.png',
      backgroundColor: BRAND,
    },
    permissions: ['android.permission.POST_NOTIFICATIONS'],
    blockedPermissions: [
      // For development only, where the debug build has it anyway.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Libraries ask for these on behalf of what the app doesn't use: messages at a set time, services that go on in
      // the background, the mode without disturbance, the name of the wireless network.
      'android.permission.SCHEDULE_EXACT_ALARM',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.FOREGROUND_SERVICE',
      'android.permission.ACCESS_NOTIFICATION_POLICY',
      'android.permission.ACCESS_WIFI_STATE',
    ],
    // A copy restored to another phone would carry this one's device id.
    allowBackup: false,
    softwareKeyboardLayoutMode: 'resize',
  },
  ios: {
    bundleIdentifier: env.IOS_BUNDLE_ID,
    buildNumber: String(buildVersion.ios),
    googleServicesFile: env.GOOGLE_SERVICES_PLIST,
    appleTeamId: env.APPLE_TEAM_ID || undefined,
    userInterfaceStyle: 'light',
    entitlements: { 'aps-environment': 'development' },
    infoPlist: {
      UIBackgroundModes: ['remote-notification'],
      // The system's own texts within the app, such as those of the photo picker.
      CFBundleDevelopmentRegion: 'ru',
      CFBundleLocalizations: ['ru'],
    },
  },
  plugins: [
    ['./native/plugin', { rootComponent: identity.name, notificationColor: BRAND }],
    [
      './native/yookassa/plugin',
      {
        scheme,
        sources: { ios: env.PAYMENT_SDK_IOS, pods: env.PAYMENT_SDK_PODS, maven: env.PAYMENT_SDK_MAVEN },
      },
    ],
    [
      'expo-build-properties',
      // The push library's parts are linked as dynamic frameworks; newer systems start only apps made of scenes.
      { ios: { useFrameworks: 'dynamic', enableSceneSupport: true } },
    ],
    ['expo-splash-screen', { image: 'native/images/splash.png', imageWidth: 100, backgroundColor: WHITE }],
    '@react-native-firebase/app',
    [
      'react-native-notify-kit',
      { android: { icons: [{ name: 'ic_notif', path: 'native/images/ic_notif.png', type: 'small' }] } },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Чтобы определить ваш город.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Чтобы вы могли выбрать фотографии и видео для профиля и занятий.',
        cameraPermission: 'Чтобы вы могли сфотографировать документ или задание.',
        microphonePermission: false,
      },
    ],
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
  ],
};

export default config;
