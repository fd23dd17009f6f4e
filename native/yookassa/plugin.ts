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

const PROVIDER = 'https://git.yoomoney.ru/scm/sdk';
const IOS_VERSION = '8.0.1';

/** On Android a part of the SDK comes from the maker of some phones, and nothing else does. */
const ANDROID_SOURCE = `
allprojects {
  repositories {
    maven {
      url 'https://developer.huawei.com/repo/'
      content { includeGroupByRegex 'com\\.huawei\\..*' }
    }
  }
}
`;

const withAndroidSource: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (project) => {
    project.modResults.contents += ANDROID_SOURCE;
    return project;
  });

/** Named sources replace the usual one, which has to be named too. */
const addPod = (podfile: string) => {
  const { contents } = CodeGenerator.mergeContents({
    tag: 'yookassa',
    src: podfile,
    newSrc: `  pod 'YooKassaPayments', :git => '${PROVIDER}/yookassa-payments-swift.git', :tag => '${IOS_VERSION}'`,
    anchor: /use_expo_modules!/,
    offset: 1,
    comment: '#',
  });
  return `source Pod::TrunkSource::TRUNK_REPO_URL\nsource '${PROVIDER}/cocoa-pod-specs.git'\n\n${contents}`;
};

const withPod: ConfigPlugin = (config) =>
  withPodfile(config, (project) => {
    project.modResults.contents = addPod(project.modResults.contents);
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

type Schemes = { ios: string; android: string };

const withYookassa: ConfigPlugin<Schemes> = (config, { ios, android }) =>
  withNetworkRules(withAndroidScheme(withAndroidSource(withPod(withIosSettings(config, ios))), android));

export default withYookassa;
