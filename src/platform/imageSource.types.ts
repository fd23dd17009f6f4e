/**
 * A picture's address, with the headers to fetch it by.
 */
export type ProtectedImage = { uri?: string; headers?: Record<string, string> };
