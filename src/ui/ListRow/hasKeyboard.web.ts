/** Whether typing costs nothing: where there is a mouse there are keys, while a touch screen's cover half of the list. */
export const hasKeyboard = () => matchMedia('(hover: hover) and (pointer: fine)').matches;
