import { type ComponentType, useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { AppEvents, emit } from '../../app/events';
import { LoadingOrError } from '../LoadingOrError';
import type { CroppedFile, CropperProps, OpenedProps } from './types';
import { useLastReporter } from './useLastReporter';

const canBeCropped = (file: CroppedFile): file is OpenedProps['file'] =>
  Boolean(file.imageSize?.width && file.imageSize.height);

/** Of the window's height. A finger on the picture moves it: on a phone held sideways the page is scrolled beside it. */
const MOST_OF_HEIGHT = 0.5;

/** Room for the buttons below the picture. */
const LEAST = 240;

/**
 * A cropper whose script, with all that it needs for gestures, comes when it is first opened. Its owner draws itself anew
 * with each record that it keeps, many times a second; the cropper doesn't.
 */
const cropper = <Measures extends object>(load: () => Promise<ComponentType<Measures & OpenedProps>>) => {
  let Loaded: ComponentType<Measures & OpenedProps> | undefined;
  return (props: Measures & CropperProps) => {
    const [file] = useState(props.file);
    const onChange = useLastReporter(props.onChange);
    const maxWidth = Math.max(LEAST, useWindowDimensions().height * MOST_OF_HEIGHT);
    const [state, setState] = useState<'loading' | 'failed' | 'loaded'>(Loaded ? 'loaded' : 'loading');

    useEffect(() => {
      if (!file.imageSize) console.error('imageSize not defined');
    }, [file]);
    useEffect(() => {
      if (state !== 'loading') return;
      load().then(
        (Cropper) => {
          Loaded = Cropper;
          setState('loaded');
        },
        (error) => {
          emit(AppEvents.LOG_ERROR, error);
          setState('failed');
        },
      );
    }, [state]);

    if (!canBeCropped(file)) return null;
    if (Loaded) {
      return (
        <View style={{ width: '100%', maxWidth, marginHorizontal: 'auto' }}>
          <Loaded {...props} file={file} onChange={onChange} />
        </View>
      );
    }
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

export const Crop = cropper(async () => (await import('./Crop')).Crop);
export const FreehandCropper = cropper(async () => (await import('./FreehandCropper')).FreehandCropper);
