import { useEffect, useEffectEvent } from 'react';
import type { CaptchaPageProps } from './captchaPage.types';

type CaptchaService = {
  ready: (callback: () => void) => void;
  execute: (siteKey: string, options: { action: string }) => Promise<string>;
};

declare global {
  var grecaptcha: CaptchaService | undefined;
}

const scripts = new Map<string, Promise<unknown>>();

/** The service knows a page by its address, so its script runs in the page itself. */
const loadScript = (siteKey: string) =>
  new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = `https://www.google.com/recaptcha/api.js?render=${encodeURIComponent(siteKey)}`;
    script.onload = resolve;
    script.onerror = reject;
    const style = document.createElement('style');
    style.textContent = '.grecaptcha-badge { visibility: hidden }';
    document.head.append(script, style);
  });

const prepare = async (siteKey: string) => {
  const script = scripts.get(siteKey) ?? loadScript(siteKey);
  scripts.set(siteKey, script);
  try {
    await script;
    return grecaptcha;
  } catch {
    // Blocked, or there is no network: the next run tries again.
    scripts.delete(siteKey);
  }
};

const run = async (siteKey: string) => {
  const service = await prepare(siteKey);
  if (!service) return '';
  await new Promise<void>((resolve) => service.ready(resolve));
  try {
    return await service.execute(siteKey, { action: '' });
  } catch (error) {
    return String(error);
  }
};

/** Runs the captcha service once, unseen, and gives its token, or the text of its failure. */
export const CaptchaPage = ({ siteKey, onMessage }: CaptchaPageProps) => {
  const send = useEffectEvent(onMessage);
  useEffect(() => {
    run(siteKey).then((text) => send(text));
  }, [siteKey]);
  return null;
};
