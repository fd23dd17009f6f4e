/**
 * Lets the back gesture of an Android browser close what lies over the page instead of leaving the page. Other browsers
 * offer no part in theirs.
 */
export const onBackGesture = (close: () => void) => {
  if (!('CloseWatcher' in globalThis)) return () => {};
  let watcher: CloseWatcher;
  const watch = () => {
    watcher = new CloseWatcher();
    watcher.onclose = () => {
      close();
      // One watcher serves one gesture, and the layer may have stayed.
      watch();
    };
  };
  watch();
  return () => watcher.destroy();
};
