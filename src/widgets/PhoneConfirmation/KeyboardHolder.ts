import type { Ref } from 'react';

export type KeyboardHolderProps = { ref: Ref<HTMLInputElement>; waiting: boolean };

/** An app may open the keyboard whenever it wants. */
export const KeyboardHolder = (_props: KeyboardHolderProps) => null;
