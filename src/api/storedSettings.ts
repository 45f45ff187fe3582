import { useSyncExternalStore } from "react";
import { prefs } from "./tokenStore";

type StoredSettings<T> = {
  key: string;
  defaults: T;
  /** What a stored text stands for. One that it throws on counts as none. */
  read: (text: string) => T;
  write?: (settings: T) => string;
  /** How long after the last change, in milliseconds, it is written. */
  writeDelay?: number;
};

/** Settings that the phone remembers, in one copy for all screens. The first who looks at them loads them. */
export function createStoredSettings<T extends object>(options: StoredSettings<T>) {
  const { key, defaults, read, write = JSON.stringify, writeDelay = 300 } = options;
  const listeners = new Set<() => void>();
  let state = { settings: defaults, hydrated: false };
  let earlyChanges: Partial<T> = {};
  let loading: Promise<void> | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function publish(next: typeof state) {
    state = next;
    for (const listener of listeners) listener();
  }

  async function readStored() {
    const stored = await prefs
      .get(key)
      .then((text) => (text ? read(text) : defaults))
      .catch(() => defaults);
    publish({ settings: { ...stored, ...earlyChanges }, hydrated: true });
  }

  function load() {
    loading ??= readStored();
    return loading;
  }

  /** After the load, or an early change would write the defaults over all that was stored. */
  async function save() {
    await load();
    // A store that fails costs the memory, not the setting.
    await prefs.set(key, write(state.settings)).catch(() => undefined);
  }

  function update(change: Partial<T>) {
    if (!state.hydrated) earlyChanges = { ...earlyChanges, ...change };
    publish({ ...state, settings: { ...state.settings, ...change } });
    clearTimeout(timer);
    timer = setTimeout(save, writeDelay);
    return state.settings;
  }

  function subscribe(listener: () => void) {
    listeners.add(listener);
    void load();
    return () => {
      listeners.delete(listener);
    };
  }

  return { subscribe, state: () => state, update };
}

/** The settings, `hydrated` once the stored ones are among them, and the store's `update`. */
export function useStoredSettings<T extends object>(
  store: ReturnType<typeof createStoredSettings<T>>,
) {
  const { subscribe, state, update } = store;
  return { ...useSyncExternalStore(subscribe, state), update };
}
