/** People press twice, half a second apart. */
const MOMENT = 1000;

let last = { url: '', time: 0 };

/** Whether the address was opened a moment ago. A payment that opens twice is paid twice. */
export const isOpenedTwice = (url: string) => {
  const time = Date.now();
  if (url === last.url && time - last.time < MOMENT) return true;
  last = { url, time };
  return false;
};
