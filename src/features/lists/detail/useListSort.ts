import { createStoredChoice, useStoredSettings } from "@/api/storedSettings";
import { isListSort } from "./sorting";

/** The order chosen in any list is that of all of them. */
const stored = createStoredChoice("tavoro.list.sort.v1", "custom", isListSort);

export const chooseListSort = stored.choose;
export const useListSort = () => useStoredSettings(stored).settings.choice;
