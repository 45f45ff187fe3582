import type { Id } from "@/api/address";
import { isRefusal } from "@/api/client";
import type { TournamentPhase } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { isSameId } from "@/kit/tournament/matchFacts";
import { listFrom, recordFrom } from "@/lib/records";
import { readPhase, readTournament } from "../read";
import { type KnownIds, planSave, type SentSetup, type Setup } from "./setup";

type Keep = (part: Partial<Setup>) => void;

export async function saveSetup(setup: Setup, keep: Keep) {
  try {
    return await sendSetup(setup, keep);
  } catch (problem) {
    const { name, date, phases } = setup;
    if (!isRefusal(problem)) keep({ failed: { name, date, phases } });
    throw problem;
  }
}

/** Sends one request after the other, and keeps after each what the service has by then. */
async function sendSetup(setup: Setup, keep: Keep) {
  let { known } = setup;
  const learn = (more: Partial<KnownIds>) => {
    known = { ...known, ...more };
    keep({ known });
  };
  if (setup.failed) learn(await findKnown(setup.failed, known));
  const plan = planSave({ ...setup, known });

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
async function findKnown(sent: SentSetup, known: KnownIds): Promise<KnownIds> {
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

async function findTournament({ name, date }: SentSetup) {
  const all = listFrom(await tournamentsApi.list());
  return all.find((each) => each.name === name.trim() && each.date === date && !each.phase_count)
    ?.id;
}
