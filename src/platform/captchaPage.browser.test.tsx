import { afterEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { CaptchaPage } from './captchaPage';

/** The captcha service: a key is refused unless it is "good". */
const service = {
  ready: (callback: () => void) => callback(),
  execute: async (siteKey: string) => {
    if (siteKey !== 'good') throw new Error('Invalid site key');
    return 'token';
  },
};

vi.mock('react-native-webview', () => ({
  WebView: ({ source, onMessage }: { source: { html: string }; onMessage: (event: object) => void }) => {
    const connect = (frame: HTMLIFrameElement | null) => {
      if (!frame?.contentWindow) return;
      const postMessage = (data: string) => onMessage({ nativeEvent: { data } });
      Object.assign(frame.contentWindow, { ReactNativeWebView: { postMessage }, grecaptcha: service });
      frame.contentDocument?.write(source.html.replace(/<script src.*\n/, ''));
    };
    return <iframe ref={connect} title="captcha" />;
  },
}));

const messageFrom = (Page: typeof CaptchaPage, siteKey: string) =>
  new Promise((resolve) => render(<Page siteKey={siteKey} host="https://site.test" onMessage={resolve} />));

afterEach(() => vi.restoreAllMocks());

it('gives the token or the failure on the phones', async () => {
  const phone = await vi.importActual<{ CaptchaPage: typeof CaptchaPage }>('./captchaPage.tsx');
  expect(await messageFrom(phone.CaptchaPage, 'good')).toBe('token');
  expect(await messageFrom(phone.CaptchaPage, 'bad')).toBe('Error: Invalid site key');
});

it('gives the token or the failure in the page, and tries anew when the script was blocked', async () => {
  const loads = vi.spyOn(document.head, 'append').mockImplementationOnce((script) => {
    (script as HTMLScriptElement).onerror?.('blocked');
  });
  expect(await messageFrom(CaptchaPage, 'good')).toBe('');

  loads.mockImplementation((script) => {
    vi.stubGlobal('grecaptcha', service);
    (script as HTMLScriptElement).onload?.(new Event('load'));
  });
  expect(await messageFrom(CaptchaPage, 'good')).toBe('token');
  expect(await messageFrom(CaptchaPage, 'good')).toBe('token');
  expect(loads).toHaveBeenCalledTimes(2);
  expect(await messageFrom(CaptchaPage, 'bad')).toBe('Error: Invalid site key');
});
