/*
 * Works out from phases and matches what a tournament's administrators can do next. `readRun` puts
 * the phases in order and looks for an active one first; `runOf` then describes it by its matches.
 * Without an active phase, the first unfinished one may be offered for starting. `isOffered` asks
 * the same question again for a single step, so a step counts as open exactly when it would be
 * offered. Nothing is stored or sent here.
 */
import { type Id, isSameId } from "@/api/address";
import type { TournamentMatch, TournamentPhase } from "@/api/records/tournaments";
import { phaseLabel } from "@/kit/tournament/formats";
import { matchesOf } from "@/kit/tournament/matchFacts";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";

type RunAction = "start" | "generate" | "third-place" | "complete";

export type RunStep = { action: RunAction; phaseId: Id; label: string; disabled?: boolean };

/** What administrators are told, and what they can do next. */
type Run = { status: string; steps: RunStep[]; hint?: string };

/** Both semifinals are over, and their losers have no match yet. */
function needsThirdPlace({ format }: TournamentPhase, matches: readonly TournamentMatch[]) {
  if (format !== "single_elim") return false;
  const winners = matches.filter(({ bracket }) => bracket === "winners");
  const roundOf = ({ bracket_round }: TournamentMatch) => readNumber(bracket_round);
  // The 0 covers a bracket without winners' matches, which then fails the test for at least two
  // rounds.
  const last = Math.max(0, ...winners.map(roundOf));
  // The round before the last one present: with rounds 1, 1, 2 these are the two matches of round
  // 1; with four, two and one matches, the two of round 2. A semifinal with status BYE isn't
  // COMPLETED, so it rules out the match for third place.
  const semifinals = winners.filter((match) => roundOf(match) === last - 1);
  return (
    last >= 2 &&
    semifinals.length === 2 &&
    semifinals.every(({ status }) => status === "COMPLETED") &&
    !matches.some(({ bracket }) => bracket === "third_place")
  );
}

function runOf(phase: TournamentPhase, matches: readonly TournamentMatch[]): Run {
  const phaseId = phase.id;
  const label = phaseLabel(phase);
  if (matches.length === 0) {
    return {
      status: `${label} is live but has no matches yet.`,
      steps: [{ action: "generate", phaseId, label: "Generate matches" }],
    };
  }
  // A bye needs no play, so it counts as played: BYE, COMPLETED and READY leave one open and read
  // as 2/3.
  const open = matches.filter(({ status }) => status !== "COMPLETED" && status !== "BYE").length;
  const steps: RunStep[] = [];
  if (needsThirdPlace(phase, matches)) {
    steps.push({ action: "third-place", phaseId, label: "🥉 Add 3rd place match" });
  }
  // May stand beside the third-place step, as that match is optional. Once it is added and still
  // open, completing has to wait for it.
  if (!open) steps.push({ action: "complete", phaseId, label: `Complete ${label}` });
  return {
    status: `${label} — ${matches.length - open}/${matches.length} matches played.`,
    steps,
    hint: open
      ? `${plural(open, "match", "matches")} left to play before this stage can be completed.`
      : undefined,
  };
}

/** Nothing if no phase is running and none can start. */
export function readRun(
  phases: readonly TournamentPhase[],
  matches: readonly TournamentMatch[],
  playerCount: number,
): Run | undefined {
  // Sorts a copy, as the phases may arrive in any order and belong to the caller.
  const ordered = phases.toSorted((a, b) => readNumber(a.phase_order) - readNumber(b.phase_order));
  const live = ordered.find(({ status }) => status === "ACTIVE");
  // Only the live phase's own matches are passed on; those of other phases would distort the count
  // and hide a phase that has none yet.
  if (live) return runOf(live, matchesOf(live, matches));

  const next = ordered.find(({ status }) => status !== "COMPLETED");
  // The first unfinished phase decides. If its status is neither ACTIVE nor PENDING, nothing is
  // offered, even if a later phase is pending. The same test covers a tournament with no phases or
  // none left.
  if (next?.status !== "PENDING") return undefined;
  const label = phaseLabel(next);
  // The player count matters for the very first phase alone. It changes the status and disables
  // the step but never removes it, which is why `isOffered` can pass 0 players.
  const needsPlayers = next === ordered[0] && playerCount < 2;
  return {
    status: needsPlayers
      ? "Add at least 2 players before starting."
      : `${label} is ready to start.`,
    steps: [
      { action: "start", phaseId: next.id, label: `▶ Start ${label}`, disabled: needsPlayers },
    ],
  };
}

/** Whether a step is still to be taken. */
export const isOffered = (
  { action, phaseId }: Pick<RunStep, "action" | "phaseId">,
  phases: readonly TournamentPhase[],
  matches: readonly TournamentMatch[],
) =>
  readRun(phases, matches, 0)?.steps.some(
    (step) => step.action === action && isSameId(step.phaseId, phaseId),
  );
