import { createStore, useStore } from "@/lib/store";
import { prefs } from "./tokenStore";

/** How long a start waits for the phone's store before it continues without it. */
const patience = 4_000;
/** Bursts of changes, as from a slider, are written once: this long after the last. */
const writeDelay = 300;

type StoredSettings<T> = {
  key: string;
  defaults: T;
  /** Parses the stored text. If it throws, the defaults apply. */
  read: (text: string) => T;
  write?: (settings: T) => string;
};

/** Settings that the phone remembers, shared by all screens and loaded on first use. */
export function createStoredSettings<T extends object>(options: StoredSettings<T>) {
  const { key, defaults, read, write = JSON.stringify } = options;
  const store = createStore({ settings: defaults, hydrated: false });
  let changes: Partial<T> = {};
  let loading: Promise<void> | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const fill = (stored: T) =>
    store.set(() => ({ settings: { ...stored, ...changes }, hydrated: true }));

  async function readStored() {
    const late = setTimeout(fill, patience, defaults);
    const stored = await prefs
      .get(key)
      .then((text) => (text ? read(text) : defaults))
      .catch(() => defaults);
    clearTimeout(late);
    fill(stored);
  }

  function load() {
    loading ??= readStored();
    return loading;
  }

  /** Writes without the delay. Resolves once that has succeeded or failed. */
  async function save() {
    clearTimeout(timer);
    // Otherwise an early change would overwrite all other stored settings with the defaults.
    await load();
    // If the store fails, the setting still holds until the app is closed.
    await prefs.set(key, write(store.get().settings)).catch(() => undefined);
  }

  return {
    get: store.get,
    watch(watcher: () => void) {
      void load();
      return store.watch(watcher);
    },
    update(change: Partial<T>) {
      changes = { ...changes, ...change };
      store.set((now) => ({ ...now, settings: { ...now.settings, ...change } }));
      clearTimeout(timer);
      timer = setTimeout(save, writeDelay);
      return store.get().settings;
    },
    save,
  };
}

/** The settings. `hydrated` once the stored ones have been read, or have taken too long. */
export function useStoredSettings<T extends object>(
  stored: ReturnType<typeof createStoredSettings<T>>,
) {
  return { ...useStore(stored), update: stored.update };
}

/** A single choice, stored as plain text. */
export function createStoredChoice<T extends string>(
  key: string,
  initial: T,
  isChoice: (text: string) => text is T,
) {
  const stored = createStoredSettings({
    key,
    defaults: { choice: initial },
    read: (text) => ({ choice: isChoice(text) ? text : initial }),
    write: ({ choice }) => choice,
  });
  return {
    ...stored,
    choose(choice: T) {
      stored.update({ choice });
      return stored.save();
    },
  };
}
