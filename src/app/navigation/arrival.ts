import { createContext, use } from 'react';

/** Whether the page has moved into its place; the stack tells it to the screen on it. */
export const HasArrived = createContext(true);

/** For what would make the page stutter while it moves in: false until it stands still. */
export const useRunAfterInteractions = () => use(HasArrived);
