/*
 * Saves a tournament and its phases as a chain of separate requests, and reads back what is
 * stored. saveSetup hands a snapshot of the form to sendSetup, which sends the tournament, then
 * its phases in order, then the removals, reporting new ids through `keep` as it goes. When the
 * chain breaks, the snapshot may be kept as `failed`. A later read, or another save of a new
 * tournament, matches that snapshot against the fetched lists to learn which ids exist already.
 */
import { type Id, isSameId } from "@/api/address";
import type { PhaseSetup } from "@/api/groups/tournaments";
import { isAnswerLost, readFirst, sendOrLook } from "@/api/lostAnswers";
import type { TournamentPhase } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { listFrom, recordFrom } from "@/lib/records";
import { fetchPhases, fetchTournament } from "../queries";
import { readTournament } from "../read";
import type { PhaseDraft } from "./phaseDraft";
import { type KnownIds, planSave, type SentSetup, type Setup, setupOf } from "./setup";

/** The stored setup as it is now. Half a save leaves its phases in an order that nobody has chosen: the form's holds. */
export async function readSetup(id: Id, { known, failed, ...form }: Setup): Promise<Setup> {
  const [tournament, phases] = await Promise.all([fetchTournament(id), fetchPhases(id)]);
  // The ids found here let setupOf return the phases under the `_key`s that the form already uses,
  // which the sort below relies on.
  const now = setupOf(tournament, phases, findSent(failed, phases, known.phases));
  if (!failed) return now;
  const names = form.phases.map(({ _key }) => _key);
  // A phase unknown to the form gets a place past the last one: with the form's a, b, a stored x,
  // b, a comes out as a, b, x. Several unknown ones keep their stored order, as the sort is
  // stable.
  const placeOf = ({ _key }: PhaseDraft) =>
    names.includes(_key) ? names.indexOf(_key) : names.length;
  return { ...now, phases: now.phases.toSorted((a, b) => placeOf(a) - placeOf(b)) };
}

type Keep = (part: Partial<Setup>) => void;

export async function saveSetup(setup: Setup, keep: Keep) {
  let isBegun = false;
  // Remembers that something was reported, so that a later failure counts as half a save even if
  // its own answer was not lost.
  const note: Keep = (part) => {
    isBegun = true;
    keep(part);
  };
  const { name, date, phases, stored, failed } = setup;
  const isFirst = !stored && !failed;
  // The list must be read before the first create, while it cannot yet hold this form's
  // tournament. A retry reuses the earlier list, since a fresh one would contain what the first
  // try left behind and findTournament would pass over it. A failure here is outside the `try`, so
  // no `failed` is kept when nothing was sent.
  const others = isFirst ? (await readFirst(fetchAll)).map(({ id }) => id) : failed?.others;
  const sent = { name, date, phases, stored, others };
  try {
    return await sendSetup(setup, sent, note);
  } catch (problem) {
    if (isBegun || isAnswerLost(problem)) keep({ failed: sent });
    throw problem;
  }
}

/** Sends one request after the other, and keeps after each what the service has by then. */
async function sendSetup(setup: Setup, sent: SentSetup, keep: Keep) {
  let { known } = setup;
  // Updates the local copy too, because `setup` is a snapshot and the loops below build each new
  // `phases` from `known`.
  const learn = (more: Partial<KnownIds>) => {
    known = { ...known, ...more };
    keep({ known });
  };
  const { failed } = setup;
  // Has to come before planSave, which takes `known` for the stored ids of a new tournament: a
  // phase found here is updated, not created a second time.
  if (failed && !setup.stored) learn(await readFirst(() => findKnown(failed, known)));
  const plan = planSave({ ...setup, known });
  const storedId = (setup.stored ?? known).tournamentId;

  const tournament = recordFrom(
    await (storedId
      ? tournamentsApi.update(storedId, plan.tournament)
      : sendOrLook(
          () => tournamentsApi.create(plan.tournament),
          async () => {
            const found = await findTournament(sent);
            // An earlier try may have left it there, with other rules.
            return found && tournamentsApi.update(found.id, plan.tournament);
          },
        )),
  );
  const tournamentId = storedId ?? tournament.id;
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
          async () =>
            findPhase(await fetchPhases(tournamentId), phase, {
              ...setup.stored?.phases,
              ...known.phases,
            }),
        ),
      ).id;
    // Kept after each phase, so a failure at the third of four leaves the first two ids known.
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

/** A phase that was created without an answer, by what was sent. */
const findPhase = (
  stored: readonly TournamentPhase[],
  { phase_order, format, name }: Pick<PhaseSetup, "phase_order" | "format" | "name">,
  known: KnownIds["phases"],
) =>
  stored.find(
    (phase) =>
      phase.phase_order === phase_order &&
      phase.format === format &&
      (phase.name ?? "") === name.trim() &&
      !Object.values(known).some((id) => isSameId(phase.id, id)),
  );

/** The ids of the phases that the service has after a save that failed. */
function findSent(
  sent: SentSetup | undefined,
  stored: readonly TournamentPhase[],
  known: KnownIds["phases"],
) {
  const before = { ...sent?.stored?.phases, ...known };
  const ids = Object.fromEntries(
    Object.entries(before).filter(([, id]) => stored.some((phase) => isSameId(phase.id, id))),
  );
  // The order sent matters, as the draft at index 0 is looked for under phase_order 1. `ids` grows
  // on the way and is passed as the known ones, so two drafts cannot claim the same stored phase.
  for (const [index, { _key, ...phase }] of (sent?.phases ?? []).entries()) {
    const found = ids[_key] ?? findPhase(stored, { phase_order: index + 1, ...phase }, ids)?.id;
    if (found) ids[_key] = found;
  }
  return ids;
}

/** What the service has of a new tournament whose save failed. */
async function findKnown(sent: SentSetup, known: KnownIds): Promise<KnownIds> {
  const tournamentId = known.tournamentId ?? (await findTournament(sent))?.id;
  if (!tournamentId) return known;
  return { tournamentId, phases: findSent(sent, await fetchPhases(tournamentId), known.phases) };
}

const fetchAll = async () => listFrom(await tournamentsApi.list());

/**
 * Compares the trimmed name, as planSave sends it. A tournament with phases is passed over: this
 * form creates phases only after it has learned the tournament's id, and then no search by name is
 * needed.
 */
const findTournament = async ({ name, date, others }: SentSetup) =>
  (await fetchAll()).find(
    (each) =>
      each.name === name.trim() &&
      each.date === date &&
      !each.phase_count &&
      !others?.some((id) => isSameId(id, each.id)),
  );
