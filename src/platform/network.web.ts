/** Tells at once and at every change whether the browser is connected. */
export const watchConnection = (listener: (isConnected: boolean | null) => void) => {
  const tell = () => listener(navigator.onLine);
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
};
