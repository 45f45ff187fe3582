import { useSyncExternalStore } from "react";

/** A value that lives outside of the screens, and outlives them. */
export function createStore<T>(initial: T) {
  let value = initial;
  const watchers = new Set<() => void>();
  return {
    get: () => value,
    set(change: (now: T) => T) {
      value = change(value);
      for (const watcher of watchers) watcher();
    },
    watch(watcher: () => void) {
      watchers.add(watcher);
      return () => void watchers.delete(watcher);
    },
  };
}

type Store<T> = ReturnType<typeof createStore<T>>;

/** The store's value as long as the component is drawn, or the part of it that `select` takes. */
export function useStore<T>(store: Pick<Store<T>, "watch" | "get">): T;
export function useStore<T, Part>(
  store: Pick<Store<T>, "watch" | "get">,
  select: (value: T) => Part,
): Part;
export function useStore<T>({ watch, get }: Pick<Store<T>, "watch" | "get">, select?: Selector<T>) {
  return useSyncExternalStore(watch, () => (select ? select(get()) : get()));
}

type Selector<T> = (value: T) => unknown;
