import { Fragment } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { KeyboardAvoidingView, Spinner } from '../../ui';
import type { InAppWebViewProps } from './InAppWebView.types';

const EVERYWHERE = ['*'];

const renderLoading = () => <Spinner style={StyleSheet.absoluteFill} />;

/** An iPhone's web view keeps clear of the keyboard by itself. */
const Frame = Platform.OS === 'android' ? KeyboardAvoidingView : Fragment;

/** A page of the site inside the app. */
export const InAppWebView = ({ url, webViewProps }: InAppWebViewProps) => (
  <Frame>
    <WebView
      source={{ uri: url }}
      originWhitelist={EVERYWHERE}
      startInLoadingState
      renderLoading={renderLoading}
      showsVerticalScrollIndicator={false}
      style={styles.page}
      {...webViewProps}
    />
  </Frame>
);

// Some Android versions crash when a fully opaque web view moves with its screen.
const styles = StyleSheet.create({ page: { flex: 1, opacity: 0.99 } });
