import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import { isRefusal } from "@/api/client";
import type { Tournament } from "@/api/records/tournaments";
import { changeDraft, createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { useWrite } from "@/ui/useWrite";
import { phasesQuery, tournamentKey, tournamentQuery } from "../queries";
import { saveSetup } from "./saveSetup";
import { newSetup, type Setup, type SetupDraft, setupOf } from "./setup";

/** Only while there are unsaved changes. */
const drafts = createDrafts<SetupDraft | null>("tournament", null);

/** The setup of a tournament, or of a new one, while the sheet is open. */
export function useSetup(tournamentId?: string) {
  const client = useQueryClient();
  const { user } = useAuth();
  const tournament = useQuery(tournamentQuery(tournamentId ?? ""));
  const phases = useQuery(phasesQuery(tournamentId ?? ""));
  const [fresh] = useState(newSetup);
  const [draft, setDraft] = useDraft(drafts, user?.id, tournamentId);
  const stored = tournament.data && phases.data ? setupOf(tournament.data, phases.data) : undefined;
  // From the first change on, the draft no longer follows what the page reads.
  const current = draft ?? (tournamentId ? stored : fresh);

  const canRead = !tournament.error && !phases.error;

  const by = [user?.id, tournamentId] as const;
  const refresh = (saved?: Id) => {
    const id = saved ?? draftOf(drafts, ...by)?.known.tournamentId;
    void client.invalidateQueries({ queryKey: ["tournaments"] });
    if (id) void client.invalidateQueries({ queryKey: tournamentKey(id) });
  };
  const { write, isPending, error, forgetError } = useWrite({
    name: "save-tournament",
    item: tournamentId ?? "new",
    failureTitle: "Could not save the tournament",
    mutationFn: (sent: SetupDraft) =>
      saveSetup(sent, (known) => changeDraft(drafts, by, (now) => ({ ...(now ?? sent), known }))),
    onSuccess(saved, { setup }) {
      const { id } = saved.tournament;
      // What was changed during the save is still to be saved.
      changeDraft(drafts, by, (now) => (now?.setup === setup ? null : now));
      changeCached(
        client,
        { queryKey: tournamentKey(id), exact: true },
        (record: Tournament): Tournament => ({ ...record, ...saved.tournament }),
      );
      changeCached(client, { queryKey: phasesQuery(id).queryKey }, () => saved.phases);
      refresh(id);
    },
    onError(problem, { setup }) {
      if (!isRefusal(problem)) changeDraft(drafts, by, (now) => now && { ...now, failed: setup });
      refresh();
    },
  });

  return {
    setup: current?.setup,
    change(part: Partial<Setup>) {
      setDraft((now) => {
        const before = now ?? current;
        return before ? { ...before, setup: { ...before.setup, ...part } } : null;
      });
    },
    tournament,
    phases,
    canRead,
    hasChanges: !!draft,
    canSave: !!current?.setup.name.trim() && current.setup.phases.length > 0 && canRead,
    saving: isPending,
    error: draft && error,
    save(onSaved: (tournament: Tournament) => void) {
      if (!current) return;
      setDraft(() => current);
      write(current, (saved) => {
        if (!draftOf(drafts, ...by)) onSaved(saved.tournament);
      });
    },
    discard() {
      setDraft(() => null);
      forgetError();
    },
  };
}
