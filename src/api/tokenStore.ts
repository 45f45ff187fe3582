import { secureStore } from "@/platform/secureStore";

const tokenKey = "tavoro.auth.token";

export const getToken = () => secureStore.get(tokenKey);
export const setToken = (token: string) => secureStore.setForBackground(tokenKey, token);
export const clearToken = () => secureStore.remove(tokenKey);

/** Small display preferences that stay on this phone. */
export const prefs = { get: secureStore.get, set: secureStore.setForBackground };
