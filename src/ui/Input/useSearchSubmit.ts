import { useEffect, useEffectEvent, useRef } from 'react';

type Search = {
  searchTerm: string;
  /** Until then the rows belong to an earlier text. */
  isSearching: boolean;
  /** They still do. */
  hasFailed: boolean;
  onRetry?: () => void;
  /** Takes what was found, where that leaves no choice. */
  take: () => void;
};

/** What Enter does in a search: it takes what is found for the text that stands there, as soon as that is known. */
export const useSearchSubmit = ({ searchTerm, isSearching, hasFailed, onRetry, take }: Search) => {
  const submitted = useRef<string>(undefined);
  const takeFound = useEffectEvent(take);

  useEffect(() => {
    const isAwaited = submitted.current === searchTerm;
    if (isAwaited && isSearching) return;
    submitted.current = undefined;
    if (isAwaited && !hasFailed) takeFound();
  }, [searchTerm, isSearching, hasFailed]);

  return () => {
    if (!isSearching && !hasFailed) return take();
    submitted.current = searchTerm;
    if (!isSearching) onRetry?.();
  };
};
