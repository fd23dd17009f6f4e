import { createContext } from 'react';

/** Whether the page around is on top of the others. What it has opened over the app is out of sight while it is covered. */
export const IsPageOnTop = createContext(true);
