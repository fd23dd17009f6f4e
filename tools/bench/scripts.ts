import { gzipSync } from 'node:zlib';
import type { Page, Response } from 'playwright';

/** Begins to weigh the scripts that a page loads. Gives what tells their kilobytes, gzipped, until now. */
export const weighScripts = (page: Page) => {
  const scripts: Response[] = [];
  page.on('response', (response) => {
    if (response.headers()['content-type']?.includes('javascript')) scripts.push(response);
  });
  return async (counts: (address: string) => boolean = () => true) => {
    const bodies = await Promise.all(scripts.filter((script) => counts(script.url())).map((script) => script.body()));
    return bodies.reduce((sum, body) => sum + gzipSync(body).length / 1000, 0);
  };
};
