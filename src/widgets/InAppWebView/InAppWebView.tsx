import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { Spinner } from '../../ui';
import type { InAppWebViewProps } from './InAppWebView.types';

const EVERYWHERE = ['*'];

const renderLoading = () => <Spinner style={StyleSheet.absoluteFill} />;

/** A page of the site inside the app. */
export const InAppWebView = ({ url, webViewProps }: InAppWebViewProps) => (
  <WebView
    source={{ uri: url }}
    originWhitelist={EVERYWHERE}
    startInLoadingState
    renderLoading={renderLoading}
    showsVerticalScrollIndicator={false}
    style={styles.page}
    {...webViewProps}
  />
);

// Some Android versions crash when a fully opaque web view moves with its screen.
const styles = StyleSheet.create({ page: { flex: 1, opacity: 0.99 } });
