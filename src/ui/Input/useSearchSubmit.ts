import { useEffect, useEffectEvent, useRef } from 'react';

type Search = {
  searchTerm: string;
  /** Until then the rows belong to an earlier text. */
  isSearching: boolean;
  /** They still do. */
  hasFailed: boolean;
  /** The typed text stands below to be taken itself, also after a failure: who presses then sees it. */
  isTextOffered: boolean;
  onRetry?: () => void;
  /** Takes what was found, where that leaves no choice. */
  take: () => void;
};

/** What is to be done once that is known, whether or not anything could be taken. */
export type SubmitSearch = (then?: () => void) => void;

/** What Enter does in a search: it takes what is found for the text that stands there, as soon as that is known. */
export const useSearchSubmit = ({ searchTerm, isSearching, hasFailed, isTextOffered, onRetry, take }: Search) => {
  const submitted = useRef<{ searchTerm: string; then?: () => void }>(undefined);
  const takeFound = useEffectEvent(take);

  useEffect(() => {
    const awaited = submitted.current?.searchTerm === searchTerm ? submitted.current : undefined;
    if (awaited && isSearching) return;
    submitted.current = undefined;
    if (awaited && !hasFailed) takeFound();
    awaited?.then?.();
  }, [searchTerm, isSearching, hasFailed]);

  const submit: SubmitSearch = (then) => {
    if (!isSearching && (!hasFailed || isTextOffered)) {
      take();
      then?.();
      return;
    }
    submitted.current = { searchTerm, then };
    if (!isSearching) onRetry?.();
  };
  return submit;
};
