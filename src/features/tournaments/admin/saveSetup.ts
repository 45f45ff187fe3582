import type { Id } from "@/api/address";
import type { TournamentPhase } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { isSameId } from "@/kit/tournament/matchFacts";
import { listFrom, recordFrom } from "@/lib/records";
import { readPhase, readTournament } from "../read";
import { type KnownIds, planSave, type Setup, type SetupDraft } from "./setup";

/** Sends one request after the other, and tells after each what the service has by then. */
export async function saveSetup(draft: SetupDraft, onKnown: (known: KnownIds) => void) {
  let { known } = draft;
  const learn = (more: Partial<KnownIds>) => {
    known = { ...known, ...more };
    onKnown(known);
  };
  if (draft.failed) learn(await findKnown(draft.failed, known));
  const plan = planSave({ ...draft, known });

  const tournament = recordFrom(
    await (known.tournamentId
      ? tournamentsApi.update(known.tournamentId, plan.tournament)
      : tournamentsApi.create(plan.tournament)),
  );
  const tournamentId = known.tournamentId ?? tournament.id;
  learn({ tournamentId });

  const phases: TournamentPhase[] = [];
  for (const { key, id, phase } of plan.phases) {
    const saved = recordFrom(
      await (id
        ? tournamentsApi.updatePhase(id, phase)
        : tournamentsApi.createPhase({ tournament_id: tournamentId, ...phase })),
    );
    learn({ phases: { ...known.phases, [key]: id ?? saved.id } });
    phases.push(readPhase(saved));
  }
  for (const { key, id } of plan.removed) {
    await tournamentsApi.deletePhase(id);
    const { [key]: _, ...others } = known.phases;
    learn({ phases: others });
  }
  return { tournament: readTournament(tournament), phases };
}

/** A request without an answer may have done its work all the same. What it created is found by what was sent. */
async function findKnown(sent: Setup, known: KnownIds): Promise<KnownIds> {
  const tournamentId = known.tournamentId ?? (await findTournament(sent));
  if (!tournamentId) return known;
  const stored = listFrom(await tournamentsApi.phases(tournamentId));
  const phases = Object.fromEntries(
    Object.entries(known.phases).filter(([, id]) => stored.some((phase) => isSameId(phase.id, id))),
  );
  const isKnown = (id: Id) => Object.values(phases).some((other) => isSameId(other, id));
  for (const [index, { _key, format }] of sent.phases.entries()) {
    const found = stored.find(
      (phase) => phase.phase_order === index + 1 && phase.format === format && !isKnown(phase.id),
    );
    if (found && !phases[_key]) phases[_key] = found.id;
  }
  return { tournamentId, phases };
}

async function findTournament({ name, date }: Setup) {
  const all = listFrom(await tournamentsApi.list());
  return all.find((each) => each.name === name.trim() && each.date === date && !each.phase_count)
    ?.id;
}
