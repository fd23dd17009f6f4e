import { useEffect, useLayoutEffect, useState } from 'react';
import { getInitialSettings } from '../../api/session';
import { bindCaptcha } from '../../app/captcha';
import { HOST } from '../../app/config';
import { CaptchaPage } from '../../platform/captchaPage';
import { type CaptchaRun, createRuns } from './runs';

const TIME_LIMIT = 5000;

/** The key to run the captcha with, or nothing when the server asks for none. */
const getSiteKey = async () => {
  try {
    const reply = await getInitialSettings();
    if (!reply.ok) return undefined;
    const { captchaEnabled, captchaSiteKey } = reply.json().secureSettings;
    return captchaEnabled ? captchaSiteKey : undefined;
  } catch {
    return undefined;
  }
};

const Run = ({ siteKey, end }: CaptchaRun) => {
  useEffect(() => {
    const timer = setTimeout(end, TIME_LIMIT, '');
    return () => clearTimeout(timer);
  }, [end]);
  return <CaptchaPage siteKey={siteKey} host={HOST} onMessage={end} />;
};

/** Gets the tokens that protected server calls carry; nothing of it is seen. */
export const Captcha = () => {
  const [run, setRun] = useState<CaptchaRun>();

  useLayoutEffect(() => {
    const runs = createRuns(setRun);
    bindCaptcha(async () => {
      const siteKey = await getSiteKey();
      return siteKey === undefined ? '' : runs.add(siteKey);
    });
    return () => {
      bindCaptcha();
      runs.close();
    };
  }, []);

  return run && <Run key={run.id} {...run} />;
};
