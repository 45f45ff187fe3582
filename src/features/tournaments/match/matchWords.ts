/*
 * Puts the state of a match into the few words its page shows: a subtitle, the stamp on a struck
 * card, the reason for a tiebreaker and the label of the submit button. The rules come from the
 * match itself, while the last two texts also read the series already computed from the typed
 * scores, so they change along with it. Nothing is stored here.
 */
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { isGauntlet } from "@/kit/tournament/matchFacts";
import { plural } from "@/lib/labels";
import { levelRange } from "../formats/levels";
import { bestOfFor, type Series, strikeTotal } from "./matchSeries";

type Match = TournamentMatchDetail;

/** "BEST OF 3 · LV 18–21 · 2 VETOES" */
export function matchSubtitle(match: Match) {
  const strikes = strikeTotal(match);
  const levels = levelRange(match);
  return [
    isGauntlet(match) ? "GAUNTLET" : `BEST OF ${bestOfFor(match)}`,
    levels && `LV ${levels}`,
    strikes > 0 && plural(strikes, "VETO", "VETOES"),
  ]
    .filter(Boolean)
    .join(" · ");
}

/** The stamp on a struck card, which has room for about eight letters. */
export function vetoedBy(name: string | null | undefined) {
  // Spreading splits by code points, so the cut after eight can't leave half of a surrogate pair.
  // A missing or blank name ends as "VETOED".
  const letters = [...(name ?? "").trim()];
  if (letters.length > 8) return `${letters.slice(0, 8).join("")}…`;
  return letters.join("").toUpperCase() || "VETOED";
}

/** Why a tiebreaker is needed, and what to do about it. */
export function tiebreakText(match: Match, { rows, p1Wins }: Series) {
  // Meant for a level series, where p1Wins stands for both sides: 0 means that every counted chart
  // was a draw.
  const played = rows.filter(({ isSkipped }) => !isSkipped).length;
  const reason = p1Wins
    ? "The series is level and the decider was a draw."
    : played === 1
      ? "The chart ended level."
      : `All ${played} charts ended level.`;
  // The template below prints whatever this gives, so no range has to be an empty string:
  // undefined would appear as a word.
  const levels = levelRange(match);
  return `${reason} Draw a tiebreaker${levels && ` from Lv ${levels}`} — repeat until someone takes it.`;
}

export function submitLabel(match: Match, { winner, needsTiebreak }: Series) {
  if (winner) {
    const { name } = (winner === "p1" ? match.player1 : match.player2) ?? {};
    return `${name || "Winner"} takes it — submit`;
  }
  return needsTiebreak ? "Draw the tiebreaker to decide it" : "Enter both scores for each chart";
}
