/*
 * Shows administrators the next step of a running tournament and carries it out. `readRun` turns
 * phases, matches and the player count into a status line, buttons and a hint. A pressed button
 * hands its whole step to `write`, which runs `take`. The page's data is then refreshed, so the
 * following render derives the next step from what the server now holds. No progress is stored
 * here: the offer is worked out from the props on each render.
 */
import { type QueryFilters, useQueryClient } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import type { TournamentMatch, TournamentPhase, TournamentPlayer } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Settled } from "@/ui/Settled";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useWrite } from "@/ui/useWrite";
import { fetchMatches, fetchPhases, matchesQuery, phasesQuery, tournamentKey } from "../queries";
import { isOffered, type RunStep, readRun } from "./run";

type TournamentRunPanelProps = {
  tournamentId: string;
  phases: readonly TournamentPhase[];
  matches: readonly TournamentMatch[];
  players: readonly TournamentPlayer[];
};

/** The next step of a running tournament, for its administrators. */
export function TournamentRunPanel(props: TournamentRunPanelProps) {
  const { tournamentId, phases, matches, players } = props;
  // The hook has to run before the early return below, because React needs the same hooks in the
  // same order on each render, also when there is no run to show.
  const { write, isPending, input, error } = useRunStep(tournamentId);
  const run = readRun(phases, matches, players.length);
  if (!run) return null;
  return (
    <Settled ids={[isPending, ...run.steps.map(({ label }) => label)]}>
      <Card eyebrow="RUN TOURNAMENT">
        <Txt>{run.status}</Txt>
        {run.steps.map((step) => (
          <Button
            key={step.action}
            label={step.label}
            variant={step.action === "third-place" ? "outline" : "primary"}
            busy={isPending && input?.action === step.action}
            disabled={isPending || step.disabled}
            onPress={() => write(step)}
          />
        ))}
        {run.hint && (
          <Txt kind="small" color="textMuted">
            {run.hint}
          </Txt>
        )}
        {error && <Notice text={errorText(error, "Something went wrong — try again.")} />}
      </Card>
    </Settled>
  );
}

/**
 * A start is two requests in a fixed order: activation, then the matches. If the second fails, the
 * phase is left ACTIVE without matches, which `readRun` offers as `generate`, so the start can be
 * finished from there.
 */
async function take({ action, phaseId }: RunStep) {
  switch (action) {
    case "start":
      await tournamentsApi.activatePhase(phaseId);
      return tournamentsApi.generatePhaseMatches(phaseId);
    case "generate":
      return tournamentsApi.generatePhaseMatches(phaseId);
    case "third-place":
      return tournamentsApi.createThirdPlaceMatch(phaseId);
    case "complete":
      return tournamentsApi.completePhase(phaseId);
  }
}

/** Done once the page shows what has become of the phases and matches, or the same step would be offered again. */
function useRunStep(tournamentId: string) {
  const client = useQueryClient();
  // Keys are compared as joined text, so a query counts only if its whole key matches one of these
  // two; a longer key with the same beginning does not.
  const parts = [phasesQuery, matchesQuery].map((query) => String(query(tournamentId).queryKey));
  const settledBy: QueryFilters = { predicate: ({ queryKey }) => parts.includes(String(queryKey)) };
  return useWrite({
    name: "run-tournament",
    item: tournamentId,
    nowOrNever: true,
    mutationFn: take,
    // Reads phases and matches again to learn what became of the step. The result is undefined
    // while the step is still on offer, and true once it is not.
    recover: (step: RunStep) => async () => {
      const phases = await fetchPhases(tournamentId);
      const matches = await fetchMatches(tournamentId);
      if (isOffered(step, phases, matches)) return undefined;
      // The answer to the first half of a start was lost, and the second never sent.
      const generation = { ...step, action: "generate" } as const;
      // After the activation the phase is ACTIVE with 0 matches, so `start` is no longer offered
      // but `generate` is. The copied step keeps its `phaseId`, which both the check and the
      // request use.
      if (step.action === "start" && isOffered(generation, phases, matches)) await take(generation);
      return true;
    },
    onSuccess: () => refreshAll(client),
    // Another administrator may have been faster.
    onError: () => void client.invalidateQueries({ queryKey: tournamentKey(tournamentId) }),
    settledBy,
  });
}
