import { getLocales } from "expo-localization";

/** The phone's languages, in order of preference. */
export const preferredLanguages = () => getLocales().map(({ languageTag }) => languageTag);
