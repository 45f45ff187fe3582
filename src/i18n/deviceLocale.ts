import { preferredLanguages } from "@/platform/languages";
import { type LocaleCode, pickLocale } from "./locale";

const sources: (() => readonly string[])[] = [
  preferredLanguages,
  () => [Intl.DateTimeFormat().resolvedOptions().locale],
];

/** The first of the phone's languages that the app supports. */
export function detectDeviceLocale(): LocaleCode {
  return pickLocale(
    sources.flatMap((source) => {
      try {
        return source();
      } catch {
        return [];
      }
    }),
  );
}
