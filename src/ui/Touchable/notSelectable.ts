/** A quick or trembling mouse would select the text of what it means to press or to drag. Safari has its own name for it. */
export const notSelectable: object = { userSelect: 'none', WebkitUserSelect: 'none' };
