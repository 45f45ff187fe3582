import type {
  LiveSessionSummary,
  SessionPlanPayload,
  SessionShareEmbed,
  WcPersonalPayload,
  WcSummaryPayload,
} from "@/api/records/social";
import { asRecord } from "@/lib/records";
import {
  readLiveSession,
  readSessionPlan,
  readSessionShare,
  readWcPersonal,
  readWcSummary,
} from "./markerRecords";

/** The records of posts, by the kind that their markers name. */
type MarkerRecords = {
  LIVE: LiveSessionSummary;
  WC_SUMMARY: WcSummaryPayload;
  WC_PERSONAL: WcPersonalPayload;
  SHARE: SessionShareEmbed;
  SUMMARY: LiveSessionSummary;
  SESSION_PLAN: SessionPlanPayload;
};

type MarkerKind = keyof MarkerRecords;

const readers: { [Kind in MarkerKind]: (record: MarkerRecords[Kind]) => MarkerRecords[Kind] } = {
  LIVE: readLiveSession,
  WC_SUMMARY: readWcSummary,
  WC_PERSONAL: readWcPersonal,
  SHARE: readSessionShare,
  SUMMARY: readLiveSession,
  SESSION_PLAN: readSessionPlan,
};

const trimmed = (_: string, value: unknown) => (typeof value === "string" ? value.trim() : value);

/** Base64 of UTF-8 of JSON; null if any of the three is broken. */
function decode(payload: string): object | null {
  try {
    const escaped = atob(payload).replace(
      /[%\x80-\xff]/g,
      (byte) => `%${byte.charCodeAt(0).toString(16)}`,
    );
    return asRecord(JSON.parse(decodeURIComponent(escaped), trimmed));
  } catch {
    return null;
  }
}

const decoded = new Map<string, object | null>();
const mostDecoded = 50;

/**
 * Decodes each marker once: the rows of a list come and go, and a pump replaces the post. The same marker also gives
 * the same record, so its card needn't render again.
 */
function decodedRecord<Kind extends MarkerKind>(kind: Kind, token: string, payload: string) {
  const known = decoded.get(token);
  if (known !== undefined) return known as MarkerRecords[Kind] | null;
  const content = decode(payload) as MarkerRecords[Kind] | null;
  const record = content && readers[kind](content);
  const oldest = decoded.size < mostDecoded ? undefined : decoded.keys().next().value;
  if (oldest !== undefined) decoded.delete(oldest);
  decoded.set(token, record);
  return record;
}

/** Finds the first marker of a kind. */
function findMarker<Kind extends MarkerKind>(text: string, kind: Kind) {
  const found = new RegExp(`\\[\\[TAVORO_${kind}_V1:([\\w+/=-]+)\\]\\]`).exec(text);
  if (!found) return undefined;
  const [token, payload = ""] = found;
  return { token, record: decodedRecord(kind, token, payload) };
}

/** Takes the first marker of a kind out of a text, along with the gap that it leaves. */
export function splitMarker<Kind extends MarkerKind>(text: string, kind: Kind) {
  const marker = findMarker(text, kind);
  if (!marker) return { text, record: null };
  const rest = text.replace(marker.token, "").replace(/\n{3,}/g, "\n\n");
  return { text: rest.trim(), record: marker.record };
}

/** Takes out the marker of a live session. The player's own blank lines around it stay. */
export function parseLiveSessionMarker(text: string) {
  const marker = findMarker(text, "LIVE");
  if (!marker?.record) return { content: text, summary: null };
  return { content: text.replace(marker.token, "").trim(), summary: marker.record };
}

/** Removes all markers, including those that this version of the app can't read. */
export const withoutMarkers = (text: string) =>
  text.replace(/\[\[TAVORO_[A-Z_]+_V\d+:[^\]]+\]\]/g, "").trim();
