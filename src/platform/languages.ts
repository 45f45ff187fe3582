import { getLocales } from "expo-localization";

/** The languages that the phone's owner reads, the dearest first. */
export const preferredLanguages = () => getLocales().map(({ languageTag }) => languageTag);
