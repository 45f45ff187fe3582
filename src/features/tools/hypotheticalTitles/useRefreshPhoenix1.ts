import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { toolsApi } from "@/api/registry";
import { useWrite } from "@/ui/useWrite";
import { hypotheticalTitlesQuery } from "../queries";
import { failureNote, type RefreshNote, refreshNote } from "./figures";

/** Pulls the latest scores of the game's earlier version into the player's archive. */
export function useRefreshPhoenix1() {
  const client = useQueryClient();
  const [note, setNote] = useState<RefreshNote>();
  const { write, isPending, error } = useWrite({
    name: "phoenix-1-refresh",
    mutationFn: toolsApi.refreshPhoenix1,
    onSuccess(answer) {
      void client.invalidateQueries({ queryKey: hypotheticalTitlesQuery.queryKey });
      setNote(refreshNote(answer));
    },
    onError: (failure) => setNote(failureNote(failure)),
    failureTitle: "Phoenix 1 archive",
  });
  const [wasRunning] = useState(isPending);
  return {
    busy: isPending,
    // One that was running when this page opened tells only its failure, and an older one nothing any more.
    note: note ?? (wasRunning && error ? failureNote(error) : undefined),
    refresh: () => write(),
  };
}

export type Phoenix1Refresh = ReturnType<typeof useRefreshPhoenix1>;
