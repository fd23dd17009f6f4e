import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidColors,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withDangerousMod,
  withMainActivity,
} from 'expo/config-plugins';

/** The projects' templates change with their package: a change that finds no place must stop the build. */
const replace = (text: string, place: RegExp, replacement: string) => {
  if (!place.test(text)) throw new Error(`The native project has no place like ${place}`);
  return text.replace(place, replacement);
};

/** The phones start the component that the entry registers; the templates expect another name. */
const withRootComponent: ConfigPlugin<string> = (config, name) =>
  withAppDelegate(
    withMainActivity(config, (project) => {
      const activity = project.modResults;
      activity.contents = replace(activity.contents, /(getMainComponentName\(\).*= )"main"/, `$1"${name}"`);
      return project;
    }),
    (project) => {
      const delegate = project.modResults;
      if (!delegate.contents.includes('FirebaseApp.configure()'))
        throw new Error('The push library has found no place to start from in the iOS project');
      delegate.contents = replace(
        delegate.contents,
        /class AppDelegate: .*ExpoReactNativeFactoryProvider {\n/,
        `$&  var reactNativeFactoryModuleName: String { "${name}" }\n\n`,
      );
      return project;
    },
  );

/** Nothing is compiled where most builds run, so what the Android build tool refuses is looked for here. */
const withFittingPackages: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const root = project.modRequest.projectRoot;
      const { dependencies }: { dependencies: object } = JSON.parse(readFileSync(`${root}/package.json`, 'utf8'));
      for (const name of Object.keys(dependencies)) {
        const script = `${root}/node_modules/${name}/android/build.gradle`;
        if (existsSync(script) && /\bjcenter\(\)/.test(readFileSync(script, 'utf8')))
          throw new Error(`${name} fetches from jcenter(), which Gradle 9 no longer knows`);
      }
      return project;
    },
  ]);

/** The system's own dialogs and fields follow the app, which has no dark look. */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (project) => {
    const theme = project.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The Android project has no theme of the app');
    theme.$.parent = replace(theme.$.parent ?? '', /DayNight/, 'Light');
    return project;
  });

const PUSH_LOOK = 'com.google.firebase.messaging.default_notification';

/** How Android draws the messages that the push service shows by itself. */
const withPushLook: ConfigPlugin<string> = (config, color) =>
  withAndroidManifest(
    withAndroidColors(config, (project) => {
      project.modResults = AndroidConfig.Colors.assignColorValue(project.modResults, { name: 'push', value: color });
      return project;
    }),
    (project) => {
      const manifest = AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
      const icon = { 'android:name': `${PUSH_LOOK}_icon`, 'android:resource': '@drawable/ic_notif' };
      const replaced = { 'tools:replace': 'android:resource' }; // The push library brings a colour of its own.
      const colour = { 'android:name': `${PUSH_LOOK}_color`, 'android:resource': '@color/push', ...replaced };
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
      application['meta-data'] = [...(application['meta-data'] ?? []), { $: icon }, { $: colour }];
      return project;
    },
  );

const DATA_RULES = 'data_extraction_rules';

/**
 * What the app keeps belongs to this phone: a copy on another one would carry the same device id. Without a backup in
 * the cloud Android still copies everything from an old phone to a new one, unless each place is named here.
 */
const withDataStayingHere: ConfigPlugin = (config) =>
  withAndroidManifest(
    withDangerousMod(config, [
      'android',
      (project) => {
        const folder = `${project.modRequest.platformProjectRoot}/app/src/main/res/xml`;
        const places = ['root', 'file', 'database', 'sharedpref', 'external'];
        const rules = places.map((place) => `<exclude domain="${place}" path="." />`).join('');
        mkdirSync(folder, { recursive: true });
        writeFileSync(
          `${folder}/${DATA_RULES}.xml`,
          `<data-extraction-rules>
  <cloud-backup>${rules}</cloud-backup>
  <device-transfer>${rules}</device-transfer>
</data-extraction-rules>
`,
        );
        return project;
      },
    ]),
    (project) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
      application.$['android:dataExtractionRules'] = `@xml/${DATA_RULES}`;
      return project;
    },
  );

type Props = { rootComponent: string; notificationColor: string };

/** What the app changes in the generated native projects beyond what their packages' own plugins offer. */
const withCabinet: ConfigPlugin<Props> = (config, { rootComponent, notificationColor }) =>
  withDataStayingHere(
    withPushLook(withLightTheme(withFittingPackages(withRootComponent(config, rootComponent))), notificationColor),
  );

export default withCabinet;
