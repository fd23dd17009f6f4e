// The page lists its font files in a way that this bundler does not read.
export const useFonts = () => true;
