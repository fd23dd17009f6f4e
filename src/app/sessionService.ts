/** Who sends the app's requests. The session slice binds this handle; until then the app is nobody. */
export interface SessionHandle {
  getSessionState: () => { token?: string | null; deviceId?: number | null };
  updateAuthenticationToken: (token: string) => Promise<void>;
  logout: () => Promise<void>;
  /** The server no longer knows the token. */
  endSession: () => Promise<void>;
}

const nobody: SessionHandle = {
  getSessionState: () => ({}),
  updateAuthenticationToken: async () => {},
  logout: async () => {},
  endSession: async () => {},
};

export let sessionService: SessionHandle = nobody;

export const bindSessionService = (handle: SessionHandle = nobody) => {
  sessionService = handle;
};
