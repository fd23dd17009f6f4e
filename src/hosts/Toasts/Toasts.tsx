import { type Dispatch, type SetStateAction, useLayoutEffect, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import { bindToasts, deleteToast, type ToastOptions } from '../../app/notices';
import { mediaQueries } from '../../app/theme';
import { generateUniqueId } from '../../app/utils';
import { useMediaQuery } from '../../ui';
import type { StyleSets } from '../../ui/responsive';
import { Toast } from './Toast';
import { ToastLayer } from './ToastLayer';

/** Toasts by key, oldest first; one that is replaced keeps its place. */
type ShownToasts = ReadonlyMap<string, ToastOptions>;

const createCalls = (setToasts: Dispatch<SetStateAction<ShownToasts>>) => {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();

  const remove = (key: string) => {
    clearTimeout(timers.get(key));
    timers.delete(key);
    setToasts((toasts) => new Map([...toasts].filter(([other]) => other !== key)));
  };

  return {
    showToast: (toast: ToastOptions) => {
      const key = toast.key || generateUniqueId('toast');
      clearTimeout(timers.get(key));
      setToasts((toasts) => new Map(toasts).set(key, { ...toast }));
      if (toast.lifespan) timers.set(key, setTimeout(remove, toast.lifespan, key));
    },
    deleteToast: remove,
    stopTimers: () => {
      for (const timer of timers.values()) clearTimeout(timer);
    },
  };
};

/** Draws short notes over everything, and lets the whole app show them while it is drawn itself. */
export const Toasts = () => {
  const [toasts, setToasts] = useState<ShownToasts>(new Map());
  const { select } = useMediaQuery(mediaQueries);

  // Before the effects of the screens, which may already have something to say.
  useLayoutEffect(() => {
    const { stopTimers, ...calls } = createCalls(setToasts);
    bindToasts(calls);
    return () => {
      bindToasts();
      stopTimers();
    };
  }, []);

  return (
    <ToastLayer>
      <View pointerEvents="box-none" style={select(listStyles)}>
        {[...toasts].reverse().map(([key, toast]) => (
          <Toast key={key} toast={toast} onDismiss={() => deleteToast(key)} />
        ))}
      </View>
    </ToastLayer>
  );
};

const listStyles: StyleSets<ViewStyle> = {
  mobile: { margin: 15, gap: 10 },
  desktop: { margin: 30, gap: 15, marginLeft: 'auto', width: 350 },
};
