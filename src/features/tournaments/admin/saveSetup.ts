import { type Id, isSameId } from "@/api/address";
import type { PhaseSetup } from "@/api/groups/tournaments";
import { isAnswerLost, sendOrLook } from "@/api/lostAnswers";
import type { TournamentPhase } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { listFrom, recordFrom } from "@/lib/records";
import { fetchPhases, fetchTournament } from "../queries";
import { readTournament } from "../read";
import { type KnownIds, planSave, type SentSetup, type Setup, setupOf } from "./setup";

/** The stored setup as it is now. */
export async function readSetup(id: Id, { phases, known, failed }: Setup): Promise<Setup> {
  const now = setupOf(...(await Promise.all([fetchTournament(id), fetchPhases(id)])));
  // Half a save has left a part of the form's own phases there, which is no colleague's doing.
  return failed ? { ...now, phases, known, failed } : now;
}

type Keep = (part: Partial<Setup>) => void;

export async function saveSetup(setup: Setup, keep: Keep) {
  try {
    return await sendSetup(setup, keep);
  } catch (problem) {
    const { name, date, phases, known } = setup;
    // Of a stored tournament, another administrator may have deleted a phase.
    if (isAnswerLost(problem) || known.tournamentId) keep({ failed: { name, date, phases } });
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
      : sendOrLook(
          () => tournamentsApi.create(plan.tournament),
          async () => {
            const found = await findTournament(setup);
            // An earlier try may have left it there, with other rules.
            return found && tournamentsApi.update(found.id, plan.tournament);
          },
        )),
  );
  const tournamentId = known.tournamentId ?? tournament.id;
  learn({ tournamentId });

  const phases: TournamentPhase[] = [];
  for (const { key, id: knownId, phase } of plan.phases) {
    // The service need not answer a change with the phase.
    if (knownId) await tournamentsApi.updatePhase(knownId, phase);
    const id =
      knownId ??
      recordFrom(
        await sendOrLook(
          () => tournamentsApi.createPhase({ tournament_id: tournamentId, ...phase }),
          async () => findPhase(await readPhases(tournamentId), phase, known.phases),
        ),
      ).id;
    learn({ phases: { ...known.phases, [key]: id } });
    phases.push({ id, ...phase });
  }
  for (const { key, id } of plan.removed) {
    await tournamentsApi.deletePhase(id);
    const { [key]: _, ...others } = known.phases;
    learn({ phases: others });
  }
  return { tournament: readTournament(tournament), phases };
}

const readPhases = async (tournamentId: Id) => listFrom(await tournamentsApi.phases(tournamentId));

/** A phase that was created without an answer, by what was sent. */
const findPhase = (
  stored: readonly TournamentPhase[],
  { phase_order, format }: Pick<PhaseSetup, "phase_order" | "format">,
  known: KnownIds["phases"],
) =>
  stored.find(
    (phase) =>
      phase.phase_order === phase_order &&
      phase.format === format &&
      !Object.values(known).some((id) => isSameId(phase.id, id)),
  );

/** What the service has after a save that failed. */
async function findKnown(sent: SentSetup, known: KnownIds): Promise<KnownIds> {
  const tournamentId = known.tournamentId ?? (await findTournament(sent))?.id;
  if (!tournamentId) return known;
  const stored = await readPhases(tournamentId);
  const phases = Object.fromEntries(
    Object.entries(known.phases).filter(([, id]) => stored.some((phase) => isSameId(phase.id, id))),
  );
  for (const [index, { _key, format }] of sent.phases.entries()) {
    const found = findPhase(stored, { phase_order: index + 1, format }, phases);
    if (found && !phases[_key]) phases[_key] = found.id;
  }
  return { tournamentId, phases };
}

async function findTournament({ name, date }: Pick<SentSetup, "name" | "date">) {
  const all = listFrom(await tournamentsApi.list());
  return all.find((each) => each.name === name.trim() && each.date === date && !each.phase_count);
}
