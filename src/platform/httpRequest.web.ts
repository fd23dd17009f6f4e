import { AppState } from 'react-native';
import type { HttpRequest, Upload } from './httpRequest.types';
import { OwnRequest } from './ownRequest';

/** Browsers let no more than 64 KB outlive its page, in all. */
const MOST = 50_000;

/** Arrives though its page ends: phones' browsers drop a usual request with the page. */
class LastingRequest extends OwnRequest {
  protected async exchange(content: unknown, signal: AbortSignal) {
    const body = typeof content === 'string' ? content : null;
    const keepalive = !body || new Blob([body]).size < MOST;
    const reply = await fetch(this.address, { method: this.method, headers: this.headers, body, keepalive, signal });
    const { status, statusText, headers } = reply;
    return { status, statusText, headers: Object.fromEntries(headers), body: await reply.text() };
  }
}

/** A request to a server, not sent yet. A page that is out of sight may end at any moment. */
export const createHttpRequest = (_upload?: Upload, hasFile = false): HttpRequest =>
  AppState.currentState === 'background' && !hasFile ? new LastingRequest() : new XMLHttpRequest();
