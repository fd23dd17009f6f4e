/** On phones the app has the whole screen by itself. */
export const FullScreenButton = () => null;
