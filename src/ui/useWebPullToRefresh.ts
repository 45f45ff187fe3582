import { useCallback } from "react";

type Options<T> = {
  threshold?: number;
  enabled?: boolean;
  externalRef?: { current: T | null };
};

/** On phones the scroll view has its own refresh control, so this only passes the element on. */
export function useWebPullToRefresh<T>(_refresh: () => unknown, options: Options<T> = {}) {
  const { externalRef } = options;
  return useCallback(
    (element: T | null) => {
      if (externalRef) externalRef.current = element;
    },
    [externalRef],
  );
}
