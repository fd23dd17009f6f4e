import { getCaptchaToken } from '../../app/captcha';
import { apiVersion, HOST, isOurServer, version, WS_URL } from '../../app/config';
import { watchSession, watchUser } from '../../app/latest';
import { isSentQuietly, noteWork } from '../../app/quietly';
import { sessionService } from '../../app/sessionService';
import { checkVersionStatus } from '../../app/versionStatus';
import { askBeforeClosing } from '../../platform/askBeforeClosing';
import { createHttpRequest } from '../../platform/httpRequest';
import type { HttpRequest } from '../../platform/httpRequest.types';
import { toBody, toUpload } from './body';
import { readCache, writeCache } from './cache';
import { getFailureAlert, NO_REPLY, TIMED_OUT } from './failureAlert';
import { logCached, logRequest } from './log';
import { errorResponse, type Reply, toResult } from './result';
import { AbortRequestError, type RequestOptions, type RequestResult, UnsupportedVersionError } from './types';
import { urlWithParams } from './url';

export { emptyReplyCache } from './cache';
export {
  asDeleted,
  getServerReason,
  isMissingRecord,
  isRefused,
  takeBackWords,
  tellFailedPress,
  tellRefusal,
} from './failedPress';
export { lookBeforeFailing } from './lostAnswer';
export * from './types';
export { urlWithParams } from './url';

/** Phones would wait for ever. Uploads take as long as they need. */
const LONGEST_WAIT = 60_000;

/** Cancellers of the unfinished requests that a newer one to the same address ends. */
const pending = new Map<string, () => void>();

const appHeaders = (address: string) => {
  const { token, deviceId } = sessionService.getSessionState();
  return {
    'x-auth-token': (isOurServer(address) && token) || '',
    'x-app-version': apiVersion,
    'x-mobile-app-version': version,
    'x-device-id': typeof deviceId === 'number' ? String(deviceId) : '',
  };
};

const isWithheld = (address: string, request: HttpRequest) => {
  if (WS_URL && address.includes(WS_URL)) return false;
  return !checkVersionStatus({
    versionStatus: request.getResponseHeader('x-version-status'),
    mobileAppVersionStatus: request.getResponseHeader('x-mobile-app-version-status'),
  });
};

/** The server ends a session with 401 and renews its token in a reply's header. */
const followSession = (request: HttpRequest, sentToken: string) => {
  const { token } = sessionService.getSessionState();
  if (request.status === 401) {
    // The token may have been renewed while the request was under way.
    if (sentToken === (token || '')) sessionService.endSession();
    return;
  }
  if (request.status !== 200 && request.status !== 204) return;
  const newToken = request.getResponseHeader('X-Auth-Token');
  if (newToken && token && newToken !== token) sessionService.updateAuthenticationToken(newToken);
};

const replyOf = (request: HttpRequest): Reply => ({
  status: request.status,
  statusText: request.statusText,
  headers: request.getAllResponseHeaders() ?? '',
  data: request.responseText,
});

const send = <Body>(address: string, options: RequestOptions, showFailure: (message: string) => void) =>
  new Promise<RequestResult<Body>>((resolve, reject) => {
    const { method = 'GET', onProgress, requestSettings: { abortUnfinished, withoutFailureAlert } = {} } = options;
    const headers = appHeaders(address);
    const isSameSession = watchSession();
    const isSameUser = watchUser();
    const logEnd = logRequest(address, headers, { ...options, method });

    const request = createHttpRequest(toUpload(options), !!options.file);
    request.open(method, address);
    request.timeout = options.file ? 0 : LONGEST_WAIT;
    const sentAt = Date.now();

    const [pendingKey = address] = address.split('?');
    const cancel = () => {
      request.abort();
      reject(new AbortRequestError(pendingKey));
    };
    if (abortUnfinished) {
      pending.get(pendingKey)?.();
      pending.set(pendingKey, cancel);
    }

    const { content, contentType } = toBody(options);
    if (contentType) request.setRequestHeader('Content-Type', contentType);
    request.setRequestHeader('Accept', 'application/json');
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);

    if (onProgress) {
      request.upload.onprogress = ({ loaded, total }: { loaded: number; total: number }) =>
        onProgress(loaded > total ? 100 : (loaded * 100) / total);
    }

    request.onload = () => {
      const reply = replyOf(request);
      const result = toResult<Body>(reply);
      logEnd('onLoad', request.status, result);
      if (pending.get(pendingKey) === cancel) pending.delete(pendingKey);
      if (isWithheld(address, request)) {
        reject(new UnsupportedVersionError());
        return;
      }
      // A late reply says nothing about whoever is signed in now.
      if (isSameSession()) {
        if (isOurServer(address)) followSession(request, headers['x-auth-token']);
        if (result.ok) writeCache(options, reply);
      }
      resolve(result);
    };

    const fail = (message: string) => {
      logEnd('onError', request.status);
      if (!isSameUser()) return reject(new AbortRequestError('после выхода'));
      reject(errorResponse(replyOf(request)));
      if (!withoutFailureAlert) showFailure(message);
    };
    // Android reports its own time-out as a lost connection.
    request.onerror = () => fail(request.timeout && Date.now() - sentAt >= request.timeout ? TIMED_OUT : NO_REPLY);
    request.ontimeout = () => fail(TIMED_OUT);

    request.send(content);
  });

const askServer = async <Body>(
  options: RequestOptions,
  showFailure: (message: string) => void,
): Promise<RequestResult<Body>> => {
  const stored = readCache(options);
  const cached = stored instanceof Promise ? await stored : stored;
  if (cached) {
    const result = toResult<Body>(cached);
    logCached(result);
    return result;
  }

  const { url, queryParams = {}, captcha, captchaAction } = options;
  const address = url.includes('http') ? url : HOST + url;
  const protection = captcha ? { captchaToken: await getCaptchaToken(), action: captchaAction } : {};
  const reply = send<Body>(urlWithParams(address, { ...queryParams, ...protection }), options, showFailure);
  if (options.file) {
    // It would be lost with the page, perhaps after minutes. Whoever comes next has nothing to lose.
    const stopAsking = askBeforeClosing(watchUser());
    reply.then(stopAsking, stopAsking);
  }
  return reply;
};

/** What nobody waits for doesn't end what somebody does wait for, nor the other way round. */
const besideOthers = ({ requestSettings, ...options }: RequestOptions): RequestOptions => ({
  ...options,
  requestSettings: { ...requestSettings, abortUnfinished: false },
});

/**
 * Every server call goes through here. It ends with a result for every HTTP status and fails when no reply came or a
 * newer request took its place. `Body` is what the server sends. Without a captcha and a stored cache the request has
 * been sent when the call returns.
 */
export const requestNew = <Body = unknown>(options: RequestOptions): Promise<RequestResult<Body>> => {
  if (isSentQuietly()) return askServer<Body>(besideOthers(options), getFailureAlert());
  const reply = askServer<Body>(options, getFailureAlert());
  noteWork(reply);
  return reply;
};
