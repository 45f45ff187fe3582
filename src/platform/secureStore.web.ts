/**
 * Keeps texts in the browser's localStorage; being async, a write that throws becomes a rejection.
 */
const set = async (key: string, value: string) => localStorage.setItem(key, value);

export const secureStore = {
  get: async (key: string) => localStorage.getItem(key),
  set,
  setForBackground: set,
  remove: async (key: string) => localStorage.removeItem(key),
};
