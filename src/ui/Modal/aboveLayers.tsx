import { Fragment, type ReactNode, useEffect, useId, useState, useSyncExternalStore } from 'react';

/*
 * The phones lay each layer as a window of its own over the app's. What is to be seen in spite of an open dialog has to
 * be drawn within it.
 */

type Contents = ReadonlyMap<string, ReactNode>;

const nothing: Contents = new Map();
let contents = nothing;
let openLayers: readonly object[] = [];

const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of listeners) listener();
};
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Draws its children over the app, or over the top layer while there are any. */
export const AboveLayers = ({ children }: { children: ReactNode }) => {
  const id = useId();
  const isCovered = useSyncExternalStore(subscribe, () => openLayers.length > 0);
  useEffect(() => {
    contents = new Map(contents).set(id, children);
    tell();
  }, [id, children]);
  useEffect(
    () => () => {
      contents = new Map([...contents].filter(([other]) => other !== id));
      tell();
    },
    [id],
  );
  return isCovered ? null : children;
};

/** The place for it in each layer. */
export const TopOfLayer = ({ active }: { active: boolean }) => {
  const [layer] = useState(() => ({}));
  useEffect(() => {
    if (!active) return;
    openLayers = [...openLayers, layer];
    tell();
    return () => {
      openLayers = openLayers.filter((other) => other !== layer);
      tell();
    };
  }, [active, layer]);
  const shown = useSyncExternalStore(subscribe, () => (openLayers.at(-1) === layer ? contents : nothing));
  return [...shown].map(([id, children]) => <Fragment key={id}>{children}</Fragment>);
};

let holds = 0;

/** Keeps the phone's back action from closing layers that something covers, until the returned function is called. */
export const holdLayers = () => {
  holds += 1;
  return () => {
    holds -= 1;
  };
};

export const areLayersHeld = () => holds > 0;
