import type { WebViewProps } from 'react-native-webview';

export type InAppWebViewProps = {
  url: string;
  /** Further settings of the phones' web view. */
  webViewProps?: WebViewProps;
};
