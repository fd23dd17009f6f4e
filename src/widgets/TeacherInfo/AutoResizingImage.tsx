import { useEffect, useEffectEvent, useState } from 'react';
import { Image, type ImageRequireSource, View } from 'react-native';
import { Spinner } from '../../ui';
import { fitInto, type ResizeBy, type Size } from './fitInto';

type AutoResizingImageProps = {
  /** A picture of the phone app, or one at an address. */
  source: ImageRequireSource | { uri: string };
  resizeBy?: ResizeBy;
  /** The picture has taken its size. */
  onResized?: () => void;
};

/** Without a size the picture can't be loaded. */
const getSize = (source: AutoResizingImageProps['source'], onKnown: (size?: Size) => void) => {
  if (typeof source === 'number') onKnown(Image.resolveAssetSource(source));
  else if (source.uri)
    Image.getSize(
      source.uri,
      (width, height) => onKnown({ width, height }),
      () => onKnown(),
    );
  else onKnown();
};

/** Takes the free place until the picture's size is known, and then as much of it as the picture needs. */
export const AutoResizingImage = ({ source, resizeBy = 'auto', onResized }: AutoResizingImageProps) => {
  const [picture, setPicture] = useState<Size>();
  const [isLoading, setIsLoading] = useState(true);
  const [place, setPlace] = useState<Size>();
  const size = picture && place && fitInto(place, picture, resizeBy);
  const isSized = size !== undefined;
  const address = typeof source === 'number' ? source : source.uri;
  const measure = useEffectEvent((onKnown: (known?: Size) => void) => getSize(source, onKnown));
  const tellResized = useEffectEvent(() => onResized?.());

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address is another picture
  useEffect(() => {
    let isShown = true;
    setIsLoading(true);
    measure((known) => {
      if (!isShown) return;
      setPicture(known);
      setIsLoading(false);
    });
    return () => {
      isShown = false;
    };
  }, [address]);
  useEffect(() => {
    if (isSized) tellResized();
  }, [isSized]);

  return (
    <View
      onLayout={({ nativeEvent }) => !isSized && setPlace(nativeEvent.layout)}
      style={size ?? { flexGrow: 1, minWidth: '100%' }}
    >
      {isLoading && <Spinner style={{ flex: 1 }} />}
      {size && <Image source={source} resizeMode="contain" style={size} />}
    </View>
  );
};
