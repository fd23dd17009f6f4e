import { randomUUID } from 'node:crypto';
import vm from 'node:vm';
import type { Sandbox } from '../../sandbox';
import type { PickedPhoto } from './files';
import { createNativeModules, type Memory, type SystemAlert, type Video } from './nativeModules';
import { createNativeTree, NATIVE_OBJECT } from './nativeTree';

/** Modules of the build tool's own apps, which ours does not contain. */
const ABSENT = ['EXDevLauncher', 'ExpoGo', 'ExpoUpdates', 'ExponentKernel'];

type ScriptSide = {
  RCTDeviceEventEmitter: { emit: (event: string, carried: unknown) => void };
  AppRegistry: { runApplication: (name: string, start: object) => void };
};

/** Whatever else the app asks of the native side answers with an object that says nothing. */
const complete = (known: Record<string, unknown>) =>
  new Proxy(known, {
    get: (_, key) => {
      if (key in known) return known[String(key)];
      if (typeof key === 'symbol' || key === 'then') return undefined;
      return /^[A-Z]/.test(key) ? class {} : () => Object.assign(Promise.resolve(null), NATIVE_OBJECT);
    },
  });

type App = {
  os: 'android' | 'ios';
  script: string;
  name: string;
  /** What a person picks where he is asked for a photo. */
  picked?: PickedPhoto;
  /** What the push carried whose press starts the app. */
  pressedPush?: Record<string, string>;
};

/** A phone without a screen: runs the app's script as phones do, with a stand-in for their native side. */
export const startPhone = ({ os, script, name, picked, pressedPush }: App, sandbox: Sandbox, memory: Memory) => {
  const complaints: string[] = [];
  const scriptSide = new Map<string, () => unknown>();
  const reach = <Part extends keyof ScriptSide>(part: Part) => scriptSide.get(part)?.() as ScriptSide[Part];

  const own = (value: unknown) => vm.runInContext(`(${JSON.stringify(value)})`, phone);
  const complain = (message: string) => void complaints.push(message);
  const emit = (event: string, carried: unknown) => reach('RCTDeviceEventEmitter').emit(event, own(carried));
  const tree = createNativeTree({ os, own, complain });
  const alerts: SystemAlert[] = [];
  const videos: Video[] = [];
  const modules = createNativeModules({
    os,
    memory,
    sandbox,
    own,
    emit,
    complain,
    alerts,
    videos,
    picked,
    pressedPush,
  });
  const moduleOf = (wanted: string) => (ABSENT.includes(wanted) ? null : complete(modules[wanted] ?? {}));
  const allModules = new Proxy({}, { get: (_, wanted) => moduleOf(String(wanted)) });

  const phone = vm.createContext({
    ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate, queueMicrotask },
    ...{ performance, TextEncoder, TextDecoder },
    console: Object.fromEntries(Object.keys(console).map((method) => [method, () => {}])),
    nativeModuleProxy: allModules,
    __turboModuleProxy: moduleOf,
    __workletsModuleProxy: moduleOf('worklets'),
    __reanimatedModuleProxy: moduleOf('reanimated'),
    requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    expo: complete({ modules: allModules, getViewConfig: () => own({ validAttributes: {}, directEventTypes: {} }) }),
    nativeFabricUIManager: complete(tree.manager),
    RN$Bridgeless: true,
    RN$registerCallableModule: (part: string, get: () => unknown) => scriptSide.set(part, get),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
  });
  vm.runInContext('globalThis.global = globalThis', phone);
  vm.runInContext(script, phone);
  if (!complaints.length) reach('AppRegistry').runApplication(name, { rootTag: 1, fabric: true, initialProps: {} });

  return {
    complaints,
    videos,
    texts: () => [...tree.texts(), ...alerts.map(({ message }) => message)],
    press: (name: string | RegExp) => {
      const alert = alerts.pop();
      if (alert) alert.press(String(name));
      else tree.press(name);
    },
    type: tree.type,
    openKeyboard: () => {
      if (os === 'ios') emit('keyboardWillShow', tree.keyboard);
      emit('keyboardDidShow', tree.keyboard);
    },
    coveredTexts: tree.coveredTexts,
    /** Of a push that has come while the app was open. Each system tells another service of the app. */
    pressPush: (data: Record<string, string>) => {
      const id = randomUUID();
      if (os === 'ios') emit('rnfb_messaging_notification_opened', { messageId: id, data });
      else emit('app.notifee.notification-event', { type: 1, detail: { notification: { id, data } } });
    },
    pressBack: () => {
      if (!tree.askTopLayerToClose()) emit('hardwareBackPress', {});
    },
  };
};
