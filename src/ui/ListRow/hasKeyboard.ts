/** Whether typing costs nothing: a phone's keyboard would cover half of the list. */
export const hasKeyboard = () => false;
