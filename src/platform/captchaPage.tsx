import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { CaptchaPageProps } from './captchaPage.types';

const toPage = (siteKey: string) => {
  const key = encodeURIComponent(siteKey);
  return `<!doctype html>
<script src="https://www.google.com/recaptcha/api.js?render=${key}"></script>
<script>
  const send = (text) => window.ReactNativeWebView.postMessage(String(text));
  const run = async () => grecaptcha.execute("${key}", { action: '' });
  if (window.grecaptcha) grecaptcha.ready(() => run().then(send, send));
  else send('');
</script>`;
};

/** Runs the captcha service once, unseen, and gives its token, or the text of its failure. */
export const CaptchaPage = ({ siteKey, host, onMessage }: CaptchaPageProps) => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.hidden}>
    <WebView
      source={{ html: toPage(siteKey), baseUrl: `${host}/` }}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
    />
  </View>
);

const styles = StyleSheet.create({ hidden: { width: 0, height: 0 } });
