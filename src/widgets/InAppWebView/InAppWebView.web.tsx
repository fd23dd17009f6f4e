import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../ui';
import type { InAppWebViewProps } from './InAppWebView.types';

/** A page of the site inside the app. */
export const InAppWebView = ({ url }: InAppWebViewProps) => {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={{ flex: 1 }}>
      <iframe
        src={url}
        title="Страница сайта"
        onLoad={() => setIsLoading(false)}
        style={{ border: 0, flex: 1, width: '100%' }}
      />
      {isLoading && <Spinner style={StyleSheet.absoluteFill} />}
    </View>
  );
};
