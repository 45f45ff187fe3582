import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { refreshAll } from "@/api/cache";
import { perhapsDone } from "@/api/lostAnswers";
import { toolsApi } from "@/api/registry";
import { useWrite } from "@/ui/useWrite";
import { failureNote, type RefreshNote, refreshNote } from "./figures";

/** Pulls the latest scores of the game's earlier version into the player's archive. */
export function useRefreshPhoenix1() {
  const client = useQueryClient();
  const [note, setNote] = useState<RefreshNote>();
  const { write, isPending, error } = useWrite({
    name: "phoenix-1-refresh",
    mutationFn: () => toolsApi.refreshPhoenix1().catch(perhapsDone),
    onSuccess(answer) {
      refreshAll(client, { scores: true });
      setNote(refreshNote(answer));
    },
    failureTitle: "Could not refresh your Phoenix 1 archive",
  });
  const latest = error ? failureNote(error) : note;
  return {
    busy: isPending,
    note: latest,
    refresh() {
      // Until the next one: without it, the button would move up below the finger.
      setNote(latest);
      write();
    },
  };
}

export type Phoenix1Refresh = ReturnType<typeof useRefreshPhoenix1>;
