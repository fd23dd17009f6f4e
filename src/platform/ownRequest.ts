/*
 * Turns one asynchronous `exchange`, which a subclass supplies, into a request with the fields and
 * events of XMLHttpRequest. `open` and `setRequestHeader` gather what the exchange reads, so they
 * come before `send`. The answer fills the public fields before `onload` is called; a failure
 * leaves them as they were and calls `onerror`, or `ontimeout` when time ran out.
 */
import type { HttpRequest } from './httpRequest.types';

type Answer = { status: number; statusText?: string; headers: Record<string, string>; body: string };

/** A request that goes another way than the platform's own, in the usual form. */
export abstract class OwnRequest implements HttpRequest {
  timeout = 0;
  status = 0;
  statusText = '';
  responseText = '';
  upload: { onprogress: ((event: { loaded: number; total: number }) => void) | null } = { onprogress: null };
  onload: (() => void) | null = null;
  onerror: (() => void) | null = null;
  ontimeout: (() => void) | null = null;

  protected method = '';
  protected address = '';
  protected readonly headers: Record<string, string> = {};
  private received: Record<string, string> = {};
  private readonly cancelling = new AbortController();

  protected abstract exchange(content: unknown, signal: AbortSignal): Promise<Answer>;

  open(method: string, address: string | URL) {
    this.method = method;
    this.address = String(address);
  }

  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }

  getResponseHeader(name: string) {
    // Names of headers count in any case: 'x-auth-token' finds 'X-Auth-Token'.
    const known = Object.keys(this.received).find((one) => one.toLowerCase() === name.toLowerCase());
    return known === undefined ? null : (this.received[known] ?? null);
  }

  getAllResponseHeaders() {
    return Object.entries(this.received)
      .map(([name, value]) => `${name}: ${value}\r\n`)
      .join('');
  }

  /**
   * Calls no event by itself: `send` stays silent about a failure that follows it.
   */
  abort() {
    this.cancelling.abort();
  }

  async send(content?: unknown) {
    const giveUp = () => {
      // Comes first, so that the failing exchange finds the signal aborted and `onerror` is not
      // called besides `ontimeout`.
      this.abort();
      this.ontimeout?.();
    };
    // A timeout of 0 means no limit, as in the browser's request.
    const waiting = this.timeout ? setTimeout(giveUp, this.timeout) : undefined;
    try {
      const { status, statusText = '', headers, body } = await this.exchange(content, this.cancelling.signal);
      Object.assign(this, { status, statusText, received: headers, responseText: body });
    } catch (error) {
      console.warn('Запрос не отправлен', error);
      if (!this.cancelling.signal.aborted) this.onerror?.();
      return;
    } finally {
      clearTimeout(waiting);
    }
    // Outside the `try`: an error thrown by the listener would otherwise count as a failed request
    // and call `onerror` too.
    this.onload?.();
  }
}
