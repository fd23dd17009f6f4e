import { mkdirSync, writeFileSync } from 'node:fs';
import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
  withPodfile,
  withProjectBuildGradle,
  withStringsXml,
} from 'expo/config-plugins';

/** What the payment provider's SDK asks of the app that it is built into. */

const IOS_VERSION = '8.0.1';

/** Where the SDK is found. An app can't be compiled without them; the projects are made all the same. */
type Sources = {
  /** The git repositories of the iPhones' SDK, and of the specifications of its parts. */
  ios?: string;
  pods?: string;
  /** The Maven repository of the part that comes from the maker of some Android phones. */
  maven?: string;
};

const describeMaven = (url: string) => `
allprojects {
  repositories {
    maven {
      url '${url}'
      content { includeGroupByRegex 'com\\.huawei\\..*' }
    }
  }
}
`;

const withAndroidSource: ConfigPlugin<Sources> = (config, { maven }) =>
  withProjectBuildGradle(config, (project) => {
    if (maven) project.modResults.contents += describeMaven(maven);
    return project;
  });

const addPod = (podfile: string, { ios, pods }: Sources) => {
  const { contents } = CodeGenerator.mergeContents({
    tag: 'yookassa',
    src: podfile,
    newSrc: `  pod 'YooKassaPayments', :git => '${ios}', :tag => '${IOS_VERSION}'`,
    anchor: /use_expo_modules!/,
    offset: 1,
    comment: '#',
  });
  // Named sources replace the usual one, which has to be named too.
  return `source Pod::TrunkSource::TRUNK_REPO_URL\nsource '${pods}'\n\n${contents}`;
};

const withPod: ConfigPlugin<Sources> = (config, sources) =>
  withPodfile(config, (project) => {
    if (sources.ios && sources.pods) project.modResults.contents = addPod(project.modResults.contents, sources);
    return project;
  });

/** The SDK answers to this address by itself when a bank's app leads back: no screen of ours may claim it too. */
const withAndroidScheme: ConfigPlugin<string> = (config, scheme) =>
  withStringsXml(config, (project) => {
    const item = { $: { name: 'ym_app_scheme', translatable: 'false' }, _: scheme };
    project.modResults = AndroidConfig.Strings.setStringItem([item], project.modResults);
    return project;
  });

const NETWORK_RULES = 'network_security_config';

const networkRules = (rule: string) => `<network-security-config>\n  ${rule}\n</network-security-config>\n`;

/**
 * Pages of some banks are signed by an authority that phones don't know: its certificates come from the provider's server,
 * and without encryption. Such rules replace the one by which a debug build may reach the computer that it comes from.
 */
const withNetworkRules: ConfigPlugin = (config) =>
  withAndroidManifest(
    withDangerousMod(config, [
      'android',
      (project) => {
        const certificates = '<domain includeSubdomains="true">certs.yoomoney.ru</domain>';
        const rules = {
          main: `<domain-config cleartextTrafficPermitted="true">${certificates}</domain-config>`,
          debug: '<base-config cleartextTrafficPermitted="true" />',
          debugOptimized: '<base-config cleartextTrafficPermitted="true" />',
        };
        for (const [build, rule] of Object.entries(rules)) {
          const folder = `${project.modRequest.platformProjectRoot}/app/src/${build}/res/xml`;
          mkdirSync(folder, { recursive: true });
          writeFileSync(`${folder}/${NETWORK_RULES}.xml`, networkRules(rule));
        }
        return project;
      },
    ]),
    (project) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
      application.$['android:networkSecurityConfig'] = `@xml/${NETWORK_RULES}`;
      return project;
    },
  );

/** Apps that the SDK looks for: the provider's own, two of a bank, and the largest banks for fast payments. */
const APPS_TO_FIND = [
  'yoomoneyauth',
  'sbolidexternallogin',
  'sberbankidexternallogin',
  'bank100000000111',
  'bank100000000004',
  'bank110000000005',
  'bank100000000008',
  'bank100000000007',
  'bank100000000015',
];

/** Their certificates are not those that an iPhone asks for. */
const BANK_HOSTS = ['gate1.spaymentsplus.ru', 'cms-res.online.sberbank.ru'];

const withIosSettings: ConfigPlugin<string> = (config, scheme) =>
  withInfoPlist(config, (project) => {
    const plist = project.modResults;
    const security = plist.NSAppTransportSecurity;
    const exceptions = BANK_HOSTS.map((host) => [host, { NSExceptionAllowsInsecureHTTPLoads: true }]);
    Object.assign(plist, {
      CFBundleURLTypes: [
        ...(plist.CFBundleURLTypes ?? []),
        { CFBundleTypeRole: 'Editor', CFBundleURLSchemes: [scheme] },
      ],
      LSApplicationQueriesSchemes: [...(plist.LSApplicationQueriesSchemes ?? []), ...APPS_TO_FIND],
      NSAppTransportSecurity: {
        ...(typeof security === 'object' && security),
        // The banks' pages are shown in the SDK's browser.
        NSAllowsArbitraryLoadsInWebContent: true,
        NSExceptionDomains: Object.fromEntries(exceptions),
      },
      NSFaceIDUsageDescription: 'Чтобы вы могли подтвердить оплату.',
      // A part of the SDK would watch the app from its start.
      DTXAutoStart: 'false',
    });
    return project;
  });

type Options = { scheme: { ios: string; android: string }; sources: Sources };

const withYookassa: ConfigPlugin<Options> = (config, { scheme, sources }) =>
  withNetworkRules(
    withAndroidScheme(
      withAndroidSource(withPod(withIosSettings(config, scheme.ios), sources), sources),
      scheme.android,
    ),
  );

export default withYookassa;
