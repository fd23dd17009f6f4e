import type { HttpRequest, Upload } from './httpRequest.types';

/** A request to a server, not sent yet. Android reads the file of its form piece by piece as it goes up. */
export const createHttpRequest = (_upload?: Upload, _hasFile?: boolean): HttpRequest => new XMLHttpRequest();
