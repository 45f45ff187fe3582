import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { Tournament, TournamentPhase } from "@/api/records/tournaments";
import { useForm } from "@/shell/useForm";
import { phasesQuery, tournamentKey } from "../queries";
import { readSetup, saveSetup } from "./saveSetup";
import { planSave, type Setup, storedPart } from "./setup";

/** The setup of a tournament, or of a new one. */
export function useSetup(stored: Setup, tournamentId?: string) {
  const client = useQueryClient();
  return useForm({
    name: "tournament-setup",
    item: tournamentId,
    // A stage that is taken out may have been played by then.
    nowOrNever: true,
    stored,
    tellStored(setup) {
      const part = storedPart(setup, !tournamentId);
      const hasPage = !tournamentId && setup.known.tournamentId;
      return part && hasPage ? `${part} You can go on with it on its page.` : part;
    },
    present: tournamentId ? (setup) => readSetup(tournamentId, setup) : undefined,
    inputOf: planSave,
    // A new stage that is typed on would be made once more.
    waits: true,
    save: (setup, _, keep) => saveSetup(setup, keep),
    failureTitle: "Could not save the tournament",
    onSuccess({ tournament, phases }) {
      const { id } = tournament;
      changeCached(
        client,
        { queryKey: tournamentKey(id), exact: true },
        (record: Tournament): Tournament => ({ ...record, ...tournament }),
      );
      changeCached(
        client,
        { queryKey: phasesQuery(id).queryKey },
        (before: readonly TournamentPhase[]): readonly TournamentPhase[] =>
          phases.map((phase) => ({
            status: "PENDING",
            ...before.find((other) => isSameId(other.id, phase.id)),
            ...phase,
          })),
      );
    },
  });
}
