import type { PickedFile } from '../../platform/filePicker.types';

export type QueryValue = string | number | boolean | null | undefined;
export type QueryParams = Record<string, QueryValue | readonly QueryValue[]>;

/** What an upload reads of a picked file. */
export type FileToSend = Pick<PickedFile, 'file'>;

export enum CacheExpirationTime {
  /** In memory, for the run of the app; the others are minutes in the device's storage. */
  Session = 'Session',
  OneMinute = 1,
  HalfHour = 30,
  Hour = 60,
  OneDay = 1440,
  OneWeek = 10080,
  OneMonth = 43200,
}

export type CacheParams = {
  expiresIn: CacheExpirationTime;
  /** Skips the stored reply; the new one is stored. */
  updateCache?: boolean;
};

export type RequestSettings = {
  cacheParams?: CacheParams;
  /** A newer request with this flag to the same address cancels this one. */
  abortUnfinished?: boolean;
  /** The caller tells by itself when no reply came: the alert would advise to try again. */
  withoutFailureAlert?: boolean;
};

export type RequestOptions = {
  /** A path on the cabinet's server, or a full address. */
  url: string;
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  queryParams?: QueryParams;
  body?: object | null;
  file?: FileToSend;
  fileFieldName?: string;
  /** Hears of the upload's progress in percent. */
  onProgress?: (percent: number) => void;
  captcha?: boolean;
  captchaAction?: string;
  requestSettings?: RequestSettings;
};

/** What a request ends with, whatever the server's status. */
export type RequestResult<Body = unknown> = {
  ok: boolean;
  status: number;
  statusText: string;
  headers: string;
  data: string;
  /** The parsed body, a new value at each call; the text itself when it is not JSON. */
  json: () => Body;
};

export class AbortRequestError extends Error {
  override name = 'AbortRequestError';

  constructor(address: string) {
    super(`Запрос был прерван клиентом ${address}`);
  }
}

/** The reply was withheld, and an alert asks to update the app. */
export class UnsupportedVersionError extends Error {
  override name = 'UnsupportedVersionError';

  constructor() {
    super('Версия приложения больше не поддерживается');
  }
}
