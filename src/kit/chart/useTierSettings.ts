/*
 * Keeps the tier settings in one stored object shared by all callers, and passes what is read back
 * through the cleaning, so incomplete stored data gains its defaults.
 */
import { createStoredSettings, useStoredSettings } from "@/api/storedSettings";
import { cleanTierSettings, DEFAULT_TIER_SETTINGS } from "./tierSettings";

const store = createStoredSettings({
  key: "tavoro.tier.settings.v1",
  defaults: DEFAULT_TIER_SETTINGS,
  read: (text) => cleanTierSettings(JSON.parse(text)),
});

export const updateTierSettings = store.update;
export const useTierSettings = () => useStoredSettings(store);
