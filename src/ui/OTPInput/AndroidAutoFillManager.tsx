export type AndroidAutoFillManagerProps = { onAutoFill: (code: string) => void };

/** The iPhone's keyboard and the browser offer the code of a message by themselves. */
export const AndroidAutoFillManager = (_props: AndroidAutoFillManagerProps) => null;
