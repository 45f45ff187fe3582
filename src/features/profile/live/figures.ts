import type { EndedSession } from "@/api/records/live";
import { fmtNum } from "@/lib/figures";
import { clamp, readNumber } from "@/lib/numbers";
import { timePlayed } from "../formats";

/** What a session is summed up by: each figure with its name. Without a recap there are none. */
export function figuresOf({ summary, play_count, message_count }: EndedSession) {
  if (!summary) return [];
  const { clearRate, sessionDurationLabel, sessionDurationMinutes } = summary;
  return [
    ["SONGS", fmtNum(play_count)],
    ["CLEAR RATE", `${clamp(Math.round(readNumber(clearRate)), 0, 100)}%`],
    ["DURATION", sessionDurationLabel || timePlayed(sessionDurationMinutes)],
    ["MESSAGES", fmtNum(message_count)],
  ] as const;
}
