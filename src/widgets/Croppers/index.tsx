import { type ComponentType, useEffect, useState } from 'react';
import { AppEvents, emit } from '../../app/events';
import { LoadingOrError } from '../LoadingOrError';

/** A widget whose script, with all that it needs for gestures, comes when it is first drawn. */
const whenDrawn = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  let loaded: ComponentType<Props> | undefined;
  return (props: Props) => {
    const [state, setState] = useState<'loading' | 'failed' | 'loaded'>(loaded ? 'loaded' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      load().then(
        (Widget) => {
          loaded = Widget;
          setState('loaded');
        },
        (error) => {
          emit(AppEvents.LOG_ERROR, error);
          setState('failed');
        },
      );
    }, [state]);
    const Widget = loaded;
    if (Widget) return <Widget {...props} />;
    return (
      <LoadingOrError
        loading
        error={state === 'failed'}
        errorMessage="Не удалось открыть фото. Проверьте соединение и попробуйте ещё раз."
        onRetry={() => setState('loading')}
      />
    );
  };
};

export const Crop = whenDrawn(async () => (await import('./Crop')).Crop);
export const FreehandCropper = whenDrawn(async () => (await import('./FreehandCropper')).FreehandCropper);
