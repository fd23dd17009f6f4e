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

/** What Enter does in a search: it takes what is found for the text that stands there, as soon as that is known. */
export const useSearchSubmit = ({ searchTerm, isSearching, hasFailed, isTextOffered, onRetry, take }: Search) => {
  const submitted = useRef<string>(undefined);
  const takeFound = useEffectEvent(take);

  useEffect(() => {
    const isAwaited = submitted.current === searchTerm;
    if (isAwaited && isSearching) return;
    submitted.current = undefined;
    if (isAwaited && !hasFailed) takeFound();
  }, [searchTerm, isSearching, hasFailed]);

  return () => {
    if (!isSearching && (!hasFailed || isTextOffered)) return take();
    submitted.current = searchTerm;
    if (!isSearching) onRetry?.();
  };
};
