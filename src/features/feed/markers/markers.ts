import type {
  LiveSessionSummary,
  SessionPlanPayload,
  SessionShareEmbed,
  WcPersonalPayload,
  WcSummaryPayload,
} from "@/api/records/social";
import { asRecord } from "@/lib/records";

/** The records that travel in the text of posts, by the kind that their markers name. */
type MarkerRecords = {
  LIVE: LiveSessionSummary;
  WC_SUMMARY: WcSummaryPayload;
  WC_PERSONAL: WcPersonalPayload;
  SHARE: SessionShareEmbed;
  SUMMARY: LiveSessionSummary;
  SESSION_PLAN: SessionPlanPayload;
};

type MarkerKind = keyof MarkerRecords;

/** A marker's field as it can be shown. Drawn as it comes, a record in the place of a text would take the page down. */
export function asText(value: unknown) {
  if (typeof value === "number" && Number.isFinite(value)) return String(value);
  return typeof value === "string" ? value.trim() : "";
}

/** Base64 of UTF-8 of JSON; nothing if one of the three is broken. */
function decode(payload: string): object | null {
  try {
    const escaped = atob(payload).replace(
      /[%\x80-\xff]/g,
      (byte) => `%${byte.charCodeAt(0).toString(16)}`,
    );
    return asRecord(JSON.parse(decodeURIComponent(escaped)));
  } catch {
    return null;
  }
}

const decoded = new Map<string, object | null>();
const keptPayloads = 50;

/**
 * Decodes each payload once: the rows of a list come and go, and a pump makes a new record of the same post. The card
 * also gets the same record again, and so isn't drawn anew.
 */
function recordOf(payload: string) {
  const known = decoded.get(payload);
  if (known !== undefined) return known;
  const record = decode(payload);
  const oldest = decoded.size < keptPayloads ? undefined : decoded.keys().next().value;
  if (oldest !== undefined) decoded.delete(oldest);
  decoded.set(payload, record);
  return record;
}

/** Finds the first marker of a kind. */
function findMarker<Kind extends MarkerKind>(text: string, kind: Kind) {
  const found = new RegExp(`\\[\\[TAVORO_${kind}_V1:([\\w+/=-]+)\\]\\]`).exec(text);
  if (!found) return undefined;
  const [token, payload = ""] = found;
  return { token, record: recordOf(payload) as MarkerRecords[Kind] | null };
}

/** Takes the first marker of a kind out of a text, along with the gap that it stood in. */
export function splitMarker<Kind extends MarkerKind>(text: string, kind: Kind) {
  const marker = findMarker(text, kind);
  if (!marker) return { text, record: null };
  const rest = text.replace(marker.token, "").replace(/\n{3,}/g, "\n\n");
  return { text: rest.trim(), record: marker.record };
}

/** Takes out the card of a live session. The player's own blank lines around it stay. */
export function parseLiveSessionMarker(text: string) {
  const marker = findMarker(text, "LIVE");
  if (!marker?.record) return { content: text, summary: null };
  return { content: text.replace(marker.token, "").trim(), summary: marker.record };
}

/** Leaves no marker in a text, not even one that this version of the app can't read. */
export const withoutMarkers = (text: string) =>
  text.replace(/\[\[TAVORO_[A-Z_]+_V\d+:[^\]]+\]\]/g, "").trim();
