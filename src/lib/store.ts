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

export type Store<T> = ReturnType<typeof createStore<T>>;

/** The store's value, as long as the component is drawn. */
export const useStore = <T>({ watch, get }: Pick<Store<T>, "watch" | "get">) =>
  useSyncExternalStore(watch, get);
