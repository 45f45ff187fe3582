import { useCallback } from "react";

type Options<T> = {
  threshold?: number;
  enabled?: boolean;
  externalRef?: { current: T | null };
};

/** On the phone the scroll view refreshes by its own control, so this only hands the element on. */
export function useWebPullToRefresh<T>(_refresh: () => unknown, options: Options<T> = {}) {
  const { externalRef } = options;
  return useCallback(
    (element: T | null) => {
      if (externalRef) externalRef.current = element;
    },
    [externalRef],
  );
}
