import type { ProtectedImage } from './imageSource.types';

/** What an image element is given to show a picture that the server sends for certain headers only. */
export const useImageSource = (image: ProtectedImage): ProtectedImage => image;
