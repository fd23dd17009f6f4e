type Fetch = (request: Request) => Promise<Response>;

/** The browser's HTTP client, as far as the app uses it, over a server in the same process. */
const clientOf = (fetch: Fetch) =>
  class {
    status = 0;
    statusText = '';
    responseText = '';
    timeout = 0;
    upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
    onload?: () => void;
    onerror?: () => void;
    ontimeout?: () => void;
    private method = 'GET';
    private url = '';
    private sent = new Headers();
    private received = new Headers();
    private aborted = false;

    open(method: string, url: string) {
      this.method = method;
      this.url = url;
    }

    setRequestHeader(name: string, value: string) {
      this.sent.append(name, value);
    }

    getResponseHeader(name: string) {
      return this.received.get(name);
    }

    getAllResponseHeaders() {
      return [...this.received].map(([name, value]) => `${name}: ${value}\r\n`).join('');
    }

    abort() {
      this.aborted = true;
    }

    async send(body: string | FormData | null) {
      const giveUp = () => {
        this.abort();
        this.ontimeout?.();
      };
      // A `timeout` of 0 sets no timer, so the request may wait forever.
      const waiting = this.timeout ? setTimeout(giveUp, this.timeout) : undefined;
      try {
        if (body) this.upload.onprogress?.({ loaded: 1, total: 1 });
        const reply = await fetch(new Request(this.url, { method: this.method, headers: this.sent, body }));
        const text = await reply.text();
        // Aborting doesn't stop the server's work; it only makes the late reply go unnoticed, with
        // neither `onload` nor `onerror`.
        if (this.aborted) return;
        Object.assign(this, { status: reply.status, statusText: reply.statusText, responseText: text });
        this.received = reply.headers;
      } catch {
        if (!this.aborted) this.onerror?.();
        return;
      } finally {
        clearTimeout(waiting);
      }
      // Outside the `try`, so that an error thrown by the app's own handler isn't taken for a
      // broken connection.
      this.onload?.();
    }
  };

/** From now on the app's requests in this process go to the given server. */
export const connect = (server: { fetch: Fetch }) => {
  Object.assign(globalThis, { XMLHttpRequest: clientOf((request) => server.fetch(request)) });
};
