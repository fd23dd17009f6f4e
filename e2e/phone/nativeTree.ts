type Node = { view: string; props: Record<string, unknown>; children: Node[]; handle: unknown };
type Hear = (handle: unknown, event: string, payload: unknown) => void;

const SCREEN = { insets: { top: 24, right: 0, bottom: 0, left: 0 }, frame: { x: 0, y: 0, width: 400, height: 800 } };

/** Nothing is laid out here: whatever view is asked about fills the screen below a header. */
export const measureInWindow = (_node: unknown, tell: (x: number, y: number, width: number, height: number) => void) =>
  tell(0, 80, 400, 720);

const KEYBOARD = { screenX: 0, screenY: 500, width: 400, height: 300 };

/** By this key the animation library knows objects of the native side. */
export const NATIVE_OBJECT = { REANIMATED_MAGIC_KEY: true };

const textsOf = ({ view, props, children }: Node): string[] =>
  view === 'RCTRawText' ? [String(props.text)] : children.flatMap(textsOf);

const allOf = (node: Node): Node[] => [node, ...node.children.flatMap(allOf)];

const isLayer = ({ view }: Node) => view === 'RCTModalHostView';

/** The layers directly over a window, or over the layer that the nodes stand in. */
const layersOver = (nodes: Node[]): Node[] =>
  nodes.flatMap((node) => (isLayer(node) ? [node] : layersOver(node.children)));

const hasLayersSideBySide = (nodes: Node[]): boolean => {
  const layers = layersOver(nodes);
  return layers.length > 1 || layers.some(({ children }) => hasLayersSideBySide(children));
};

/** Whether the outermost place that hears drags lies within something that scrolls. Each layer begins anew. */
const breaksDragsOff = (node: Node, isScrolled = false, isHeard = false): boolean => {
  if (isLayer(node)) return node.children.some((child) => breaksDragsOff(child));
  const hears = node.view === 'RNGestureHandlerRootView';
  if (hears && isScrolled && !isHeard) return true;
  const scrolls = node.view === 'RCTScrollView';
  return node.children.some((child) => breaksDragsOff(child, isScrolled || scrolls, isHeard || hears));
};

const namesOf = (node: Node) => [node.props.accessibilityLabel, ...textsOf(node)].map(String);

export const fits = (text: string, wanted: string | RegExp) =>
  typeof wanted === 'string' ? text === wanted : wanted.test(text);

/**
 * The tree without what isn't displayed. Android has windows of that all the same, unless the view around may clip them
 * away; an iPhone draws what may be clipped away only when something scrolls.
 */
const displayed = (os: 'android' | 'ios', node: Node): Node[] => {
  const children = node.children.flatMap((child) => displayed(os, child));
  const { display, removeClippedSubviews } = node.props;
  if (display === 'none') return os === 'ios' || removeClippedSubviews ? [] : layersOver(children);
  const isLate = os === 'ios' && removeClippedSubviews;
  return [{ ...node, children: isLate ? children.filter((child) => !isLayer(child)) : children }];
};

type Surroundings = {
  os: 'android' | 'ios';
  /** Makes a value the script's own. */
  own: (value: unknown) => unknown;
  complain: (message: string) => void;
};

/** The side of the phone that is told what to draw, and tells what a person does. */
export const createNativeTree = ({ os, own, complain }: Surroundings) => {
  let drawn: Node[] = [];
  let hear: Hear = () => {};
  // No press falls on the place of the one before: what has just appeared there would ignore it.
  let pressed = 0;
  const tell = (node: Node | undefined, event: string, payload: object) => {
    if (!node) throw new Error(`Nothing on the screen takes ${event}:\n${drawn.flatMap(textsOf).join('\n')}`);
    hear(node.handle, event, own(payload));
  };

  /** Those of the layers. */
  let windows = new Map<unknown, { isOpen: boolean }>();
  const openWindow = (layer: Node) => {
    const window = { isOpen: false };
    setTimeout(() => {
      window.isOpen = true;
      tell(layer, 'topShow', {});
    }, 30);
    return window;
  };

  const manager = {
    registerEventHandler: (listener: Hear) => {
      hear = listener;
    },
    createNode: (_tag: number, view: string, _root: number, props: Node['props'], handle: unknown) => {
      const node: Node = { view, props: { ...props }, children: [], handle, ...NATIVE_OBJECT };
      // The app draws nothing until it knows which part of the screen is free.
      if (view === 'RNCSafeAreaProvider') setTimeout(() => tell(node, 'topInsetsChange', SCREEN));
      return node;
    },
    cloneNode: (node: Node) => ({ ...node }),
    cloneNodeWithNewChildren: (node: Node) => ({ ...node, children: [] }),
    cloneNodeWithNewProps: (node: Node, props: Node['props']) => ({ ...node, props: { ...node.props, ...props } }),
    cloneNodeWithNewChildrenAndProps: (node: Node, props: Node['props']) => ({
      ...node,
      children: [],
      props: { ...node.props, ...props },
    }),
    appendChild: (parent: Node, child: Node) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: (): Node[] => [],
    appendChildToSet: (set: Node[], child: Node) => set.push(child),
    completeRoot: (_root: number, nodes: Node[]) => {
      drawn = nodes.flatMap((node) => displayed(os, node));
      const layers = drawn.flatMap(allOf).filter(isLayer);
      windows = new Map(layers.map((layer) => [layer.handle, windows.get(layer.handle) ?? openWindow(layer)]));
      if (
        os === 'ios' &&
        layers.some(({ handle, children }) => !windows.get(handle)?.isOpen && layersOver(children)[0])
      )
        complain('An iPhone opens a layer only within one that is open');
      if (os === 'android' && drawn.some((node) => breaksDragsOff(node)))
        complain('Android gives the finger to what scrolls in the middle of a drag');
      if (os === 'ios' && hasLayersSideBySide(drawn)) complain('Of two layers side by side an iPhone shows one');
    },
  };

  const find = (fits: (node: Node) => boolean) => drawn.flatMap(allOf).findLast(fits);
  const makesRoom = ({ props }: Node) =>
    props.paddingBottom === KEYBOARD.height || (os === 'ios' && props.automaticallyAdjustKeyboardInsets === true);
  const coveredTexts = (node: Node): string[] =>
    makesRoom(node) ? [] : node.children.length ? node.children.flatMap(coveredTexts) : textsOf(node);
  return {
    manager,
    texts: () => drawn.flatMap(textsOf),
    keyboard: { duration: 0, easing: 'keyboard', endCoordinates: KEYBOARD },
    /** What has no room left above the open keyboard. */
    coveredTexts: () => drawn.flatMap(coveredTexts),
    /** The system's Back closes the top layer; without one it is for the app to answer. */
    askTopLayerToClose: () => {
      const layer = find(isLayer);
      if (layer) tell(layer, 'topRequestClose', {});
      return layer !== undefined;
    },
    press: (name: string | RegExp) => {
      const control = find(
        (node) => node.props.accessible === true && namesOf(node).some((other) => fits(other, name)),
      );
      pressed += 100;
      const touch = { identifier: 1, pageX: 1, pageY: pressed, timestamp: 1 };
      tell(control, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      tell(control, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
    },
    type: (text: string) =>
      tell(
        find(({ view }) => view.includes('TextInput')),
        'topChange',
        { text, eventCount: 1 },
      ),
  };
};
