/*
 * Reads lists that come as arrays or as JSON text; anything else, broken text included, gives an
 * empty list.
 */
import { recordsIn } from "./records";

type JsonList<Entry> = readonly Entry[] | string | null | undefined;

/** The service sends some lists as JSON text. */
function parseJsonList<Entry>(value: JsonList<Entry>): readonly Entry[] {
  if (typeof value !== "string") return Array.isArray(value) ? value : [];
  try {
    const parsed: unknown = JSON.parse(value);
    // Text can be valid JSON and still no list: "{}" parses without an error and ends here as [].
    return Array.isArray(parsed) ? parsed : [];
  } catch {
    return [];
  }
}

export const parseList = <Entry extends object>(value: JsonList<Entry>) =>
  recordsIn(parseJsonList(value));

export const parseImages = (value: JsonList<string>) =>
  parseJsonList(value).filter((image) => typeof image === "string");
