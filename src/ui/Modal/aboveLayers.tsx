import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';

/*
 * The phones lay each layer as a window of its own over the app's. What is to be seen in spite of an open dialog has to
 * be drawn within it.
 */

let content: ReactNode;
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

/** Draws its children over the app, or over the top layer while there are any. Stands in the app once. */
export const AboveLayers = ({ children }: { children: ReactNode }) => {
  const isCovered = useSyncExternalStore(subscribe, () => openLayers.length > 0);
  useEffect(() => {
    content = children;
    tell();
  }, [children]);
  useEffect(
    () => () => {
      content = undefined;
      tell();
    },
    [],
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
  return useSyncExternalStore(subscribe, () => (openLayers.at(-1) === layer ? content : undefined));
};
