import { createContext } from 'react';

/**
 * Whether the page around is on top of the others. What it has opened over the app is out of sight while it is covered.
 * On phones this goes for what a layer has opened, too.
 */
export const IsPageOnTop = createContext(true);
