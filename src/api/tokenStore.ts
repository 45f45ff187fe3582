import { reloadWithOtherTabs } from "@/platform/otherTabs";
import { secureStore } from "@/platform/secureStore";

const tokenKey = "tavoro.auth.token";

// Or two accounts in two tabs would write under each other's name.
reloadWithOtherTabs(tokenKey);

export const getToken = () => secureStore.get(tokenKey);
export const setToken = (token: string) => secureStore.setForBackground(tokenKey, token);
export const clearToken = () => secureStore.remove(tokenKey);

export const prefs = { get: secureStore.get, set: secureStore.setForBackground };
