/*
 * Answers what the app's script asks of the phone's native side, out of memory, fixed values and
 * the sandbox. `createNativeModules` hands one `Wiring` to each factory, and through it they share
 * state with whoever built it: stored texts and credentials, open alerts, existing videos. Answers
 * return to the script as promises, through callbacks, or as events sent with `emit`. What differs
 * between Android and iPhone is decided by `os` inside the factories.
 */
import { randomUUID } from 'node:crypto';
import type { Sandbox } from '../../sandbox';
import { createFiles, FORM_TYPE, type FormPart, type PickedPhoto, writeForm } from './files';
import { measureInWindow } from './nativeTree';

type Reply = (error: unknown, result?: unknown) => void;
type Body = { string?: string; formData?: FormPart[] };

/** What a phone remembers. Removing the app empties `texts` alone. */
export type Memory = { texts: Map<string, string>; credentials: Map<string, string> };

/** A dialog of the system's own, over everything of the app. */
export type SystemAlert = { message: string; press: (button: string) => void };

/** A player that the app has made. */
export type Video = { playing: boolean; playbackRate: number };

type Wiring = {
  os: 'android' | 'ios';
  memory: Memory;
  sandbox: Sandbox;
  /** Makes a value the script's own: it tells records and lists by where they were made. */
  own: (value: unknown) => unknown;
  /**
   * Makes the carried value the script's own by itself, so callers here pass plain arrays.
   */
  emit: (event: string, carried: unknown) => void;
  complain: (message: string) => void;
  /** The open ones; the last lies on top. */
  alerts: SystemAlert[];
  /** Those there are at the moment. */
  videos: Video[];
  /** What a person picks where he is asked for a photo. */
  picked?: PickedPhoto;
  /** What the push carried whose press starts the app. */
  pressedPush?: Record<string, string>;
};

const FILES = 'file:///app/files';

const SIZE = { width: 400, height: 800, scale: 2, fontScale: 1 };

const createNetwork = ({ os, sandbox, emit }: Wiring) => {
  let sent = 0;
  // One request becomes three events under the same id: status and headers, then the whole text,
  // then completion. An empty message in the last one means success. Whatever fails on the way,
  // even reading the text after the status was told, ends in the `catch` as a lost connection, so
  // the promise doesn't reject and callers needn't wait for it.
  const send = async (id: number, method: string, url: string, headers: HeadersInit, body?: string) => {
    try {
      const reply = await sandbox.fetch(new Request(url, { method, headers, body }));
      emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url]);
      emit('didReceiveNetworkData', [id, await reply.text()]);
      emit('didCompleteNetworkResponse', [id, '', false]);
    } catch {
      emit('didCompleteNetworkResponse', [id, 'The connection was lost', false]);
    }
  };
  // Android's script brings its own id and separate arguments, and may send a form. An iPhone's
  // passes one query and is told the id, counted from 1.
  if (os === 'android')
    return {
      sendRequest: (method: string, url: string, id: number, headers: [string, string][], data?: Body) =>
        data?.formData
          ? send(id, method, url, [...headers, FORM_TYPE], writeForm(data.formData))
          : send(id, method, url, headers, data?.string),
    };
  type Query = { method: string; url: string; headers: HeadersInit; data?: Body };
  return {
    sendRequest: ({ method, url, headers, data }: Query, tellId: (id: number) => void) => {
      const id = ++sent;
      // This has to come before `send`, which runs at once up to its first `await`: a URL that
      // `Request` refuses would otherwise complete an id the script hasn't heard of yet.
      tellId(id);
      send(id, method, url, headers, data?.string);
    },
  };
};

const createStorage = ({ own, memory: { texts } }: Wiring) => ({
  // Pairs come back in the order asked, with null for an unknown key: if only `a` holds "1",
  // asking for `a` and `b` gives `[["a", "1"], ["b", null]]`. The reply is called before the
  // method returns.
  multiGet: (keys: string[], reply: Reply) => reply(null, own(keys.map((key) => [key, texts.get(key) ?? null]))),
  multiSet: (pairs: [string, string][], reply: Reply) => {
    for (const [key, text] of pairs) texts.set(key, text);
    reply(null);
  },
  multiRemove: (keys: string[], reply: Reply) => {
    for (const key of keys) texts.delete(key);
    reply(null);
  },
});

const createKeychain = ({ memory: { credentials } }: Wiring) => ({
  getValueWithKeyAsync: async (key: string) => credentials.get(key) ?? null,
  // The text comes before the key here. `void` keeps the map itself from being handed to the
  // script.
  setValueWithKeyAsync: async (text: string, key: string) => void credentials.set(key, text),
  deleteValueWithKeyAsync: async (key: string) => void credentials.delete(key),
});

const createAlerts = ({ alerts }: Wiring) => {
  type Alert = { message: string; buttons: Record<string, string>[] };
  return {
    alertWithArgs: ({ message, buttons }: Alert, reply: (key: string) => void) => {
      // Turns the buttons round, from key to title into title to key: `[{ 0: "Cancel" }, { 1:
      // "Delete" }]` lets "Delete" find "1". Of two buttons with the same title the last one
      // counts.
      const keys = new Map(buttons.flatMap(Object.entries).map(([key, title]) => [title, key]));
      const press = (title: string) => {
        const key = keys.get(title);
        // A wrong title throws before `reply`, so the script hears of no press.
        if (key === undefined) throw new Error(`The alert has no button ${title}`);
        reply(key);
      };
      alerts.push({ message, press });
    },
  };
};

/** Each system tells another service of the app which push has started it. */
const createOpeningPushes = ({ os, own, pressedPush }: Wiring) => {
  // Gives the push to the service whose system is running and null to the other. On an iPhone
  // `vendor` answers with it and `local` with null; without a pressed push both answer null.
  const openingOf = (wanted: 'android' | 'ios', opening: object) => ({
    getInitialNotification: async () => (pressedPush && os === wanted ? own(opening) : null),
  });
  return {
    local: openingOf('android', { notification: { id: '1', data: pressedPush }, pressAction: { id: 'default' } }),
    vendor: openingOf('ios', { messageId: '1', data: pressedPush }),
  };
};

/** An iPhone converts its own picture format when asked to, Android whatever has to be compressed. */
const createGallery = ({ os, own, picked, complain }: Wiring) => ({
  launchImageLibraryAsync: async ({ quality = 1 }) => {
    // Quality 1, also taken when none is given, counts as no compression. A HEIC at 0.8 passes on
    // Android, at 1 it is complained of; the photo returned is the same either way.
    if (os === 'android' && picked?.mimeType === 'image/heic' && quality === 1) complain('The photo is still a HEIC');
    return own({ assets: picked && [picked] });
  },
});

type VideoEvents = 'sourceLoad' | 'playingChange';

/** Players of videos that load at once and never end. */
const createVideos = ({ os, own, videos }: Wiring) => ({
  VideoPlayer: class implements Video {
    playing = false;
    currentTime = 0;
    duration = 60;
    status = 'readyToPlay';
    #rate = 1;
    #listeners = new Map<string, (carried: unknown) => void>();

    constructor() {
      videos.push(this);
      // The timer lets the script that makes the player add its listener first. One added after
      // the timer has run misses the event.
      setTimeout(() => this.#tell('sourceLoad', {}));
    }
    get playbackRate() {
      return this.#rate;
    }
    set playbackRate(rate) {
      this.#rate = rate;
      // On an iPhone setting the rate also starts a paused player, so setting 2 makes `playing`
      // true and tells `playingChange`. Android only keeps the number.
      if (os === 'ios') this.play();
    }
    play() {
      this.#setPlaying(true);
    }
    pause() {
      this.#setPlaying(false);
    }
    addListener(event: VideoEvents, listener: (carried: unknown) => void) {
      // One listener is kept for each event; a later one takes the place of the earlier.
      this.#listeners.set(event, listener);
      return { remove: () => this.#listeners.delete(event) };
    }
    release() {
      // Changes the shared list in place, since others hold the same array.
      videos.splice(videos.indexOf(this), 1);
    }
    #setPlaying(playing: boolean) {
      // Only a real change is told: playing twice in a row gives one event.
      if (this.playing === playing) return;
      this.playing = playing;
      this.#tell('playingChange', { isPlaying: playing });
    }
    #tell(event: VideoEvents, carried: object) {
      this.#listeners.get(event)?.(own(carried));
    }
  },
});

/** The payment SDK, with a person who pays with whatever is offered first, and confirms it. */
const createYookassa = ({ own, sandbox }: Wiring) => ({
  startTokenize: async ({ paymentMethodTypes }: { paymentMethodTypes: string[] }) =>
    own({ result: 'OK', paymentToken: 'phone-token', paymentMethodType: paymentMethodTypes[0] }),
  startConfirmation: async ({ confirmationUrl }: { confirmationUrl: string }) => {
    // The address must already have a query, as the decision is added with `&`. The confirmation
    // finishes only once the sandbox has answered, whatever the status.
    await sandbox.fetch(new Request(`${confirmationUrl}&decision=pay`));
    return own({ result: 'FINISHED' });
  },
  dismiss: async () => {},
});

/** What the app has to be told to start and to sign a person in. */
export const createNativeModules = (wiring: Wiring): Record<string, Record<string, unknown>> => {
  const { own, complain } = wiring;
  // `own` waits until the script asks: it needs the script's context, which `startPhone` creates
  // only after these modules.
  const constants = (values: object) => ({ getConstants: () => own(values) });
  // One object serves both storage modules below, so they read and write the same texts.
  const storage = createStorage(wiring);
  const openingPushes = createOpeningPushes(wiring);
  return {
    PlatformConstants: constants({
      Version: 34,
      osVersion: '26.0',
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    }),
    DeviceInfo: constants({ Dimensions: { window: SIZE, screen: SIZE } }),
    SourceCode: constants({ scriptURL: 'file:///app' }),
    ExceptionsManager: { reportException: ({ message }: { message: string }) => complain(message) },
    NativePerformanceCxx: { now: () => performance.now() },
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(task) },
    NativeDOMCxx: { measureInWindow },
    Networking: createNetwork(wiring),
    PlatformLocalStorage: storage,
    RNCAsyncStorage: storage,
    RNCNetInfo: { getCurrentState: async () => ({ isConnected: true, isInternetReachable: true, details: {} }) },
    PermissionsAndroid: { requestPermission: async () => 'granted' },
    NativeRNFBTurboApp: constants({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
      FIREBASE_RAW_JSON: '{}',
    }),
    NativeRNFBTurboMessaging: {
      signalBackgroundMessageHandlerSet: () => {},
      requestPermission: async () => 1,
      registerForRemoteNotifications: async () => {},
      getToken: async () => 'push-token',
      ...openingPushes.vendor,
    },
    NotifeeApiModule: openingPushes.local,
    AlertManager: createAlerts(wiring),
    Yookassa: createYookassa(wiring),
    FileSystem: createFiles(wiring),
    ExponentImagePicker: createGallery(wiring),
    ExpoVideo: createVideos(wiring),
    ExpoCrypto: { randomUUID },
    ExpoSecureStore: createKeychain(wiring),
    ExponentFileSystem: { documentDirectory: FILES, cacheDirectory: FILES, bundleDirectory: FILES },
    ExponentConstants: { manifest: '{}' },
    reanimated: { getSettledUpdates: () => [] },
  };
};
