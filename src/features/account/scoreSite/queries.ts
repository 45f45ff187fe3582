import { type Query, type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { isAnswerLost, lookWhether, perhapsDone } from "@/api/lostAnswers";
import type { CredentialStatus, PiugameGameIds } from "@/api/records/piugame";
import { piugameApi } from "@/api/registry";
import { gameIdsQuery } from "@/kit/scoreSite/gameIds";
import {
  isImportingBests,
  refreshImported,
  refreshScores,
  syncStatusQuery,
} from "@/kit/scoreSite/syncStatus";
import { useImportRecentPlays } from "@/kit/scoreSite/useImportRecentPlays";
import { recordFrom } from "@/lib/records";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { takeBack, takeBackOnReturn, tell, tellFailure } from "./feedback";
import { heartRateNote, pumbilityLine, recentPlaysLine } from "./imports";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-credential-status": [];
  }
}

const fetchStatus = async () => recordFrom(await piugameApi.credentialStatus());

export const credentialStatusQuery = queryOptions({
  queryKey: ["piugame-credential-status"],
  queryFn: fetchStatus,
});

/** What the score site says of one of its players. */
const ofSitePlayer = ({ queryKey: [root] }: Query) =>
  root === "piugame-sync-status" || root === "piugame-account";

/** After a change of the login or of its game id: what is known of the player before must not pass for the next one's. */
function changePlayer(client: QueryClient) {
  void client.resetQueries({ predicate: ofSitePlayer });
  refreshScores(client);
}

function showLinked(client: QueryClient, linked: boolean) {
  changeCached(client, credentialStatusQuery, (now: CredentialStatus) => ({ ...now, linked }));
  void client.invalidateQueries(credentialStatusQuery);
  // Another login has other game ids.
  client.removeQueries(gameIdsQuery);
  changePlayer(client);
}

/** For `useWrite`. */
const failing = (client: QueryClient, fallback: string) => ({
  onError(error: Error) {
    tellFailure(error, fallback);
    if (!isAnswerLost(error)) return;
    // It may still be done: the service waits for the score site.
    void client.invalidateQueries(gameIdsQuery);
    void client.invalidateQueries({ predicate: ofSitePlayer });
    refreshScores(client);
  },
});

export function useLink() {
  const client = useQueryClient();
  return useWrite({
    name: "link-piugame",
    secret: true,
    nowOrNever: true,
    recover: () => lookWhether(fetchStatus, ({ linked }) => linked === true),
    ...failing(client, "Failed to link PIUGame account"),
    mutationFn: piugameApi.saveCredentials,
    onSuccess() {
      showLinked(client, true);
      tell("success", "PIUGame login verified and linked. Run a sync to pull your scores.");
    },
  });
}

export function useUnlink() {
  const client = useQueryClient();
  return useWrite({
    name: "unlink-piugame",
    nowOrNever: true,
    recover: () => lookWhether(fetchStatus, ({ linked }) => !linked),
    ...failing(client, "Failed to unlink"),
    mutationFn: () => piugameApi.deleteCredentials(),
    onSuccess() {
      showLinked(client, false);
      tell("success", "PIUGame account unlinked. Imported scores have been removed.");
    },
  });
}

export function useChooseGameId() {
  const client = useQueryClient();
  return useWrite({
    name: "choose-game-id",
    nowOrNever: true,
    recover: (gameNo) => async () => {
      const { active_game_no } = recordFrom(await piugameApi.gameIds());
      return isSameId(active_game_no, gameNo) ? { resync_required: true } : undefined;
    },
    ...failing(client, "Switch failed"),
    mutationFn: (gameNo: Id) => piugameApi.selectGameId(gameNo),
    onSuccess(answer, active_game_no) {
      changeCached(client, gameIdsQuery, (now: PiugameGameIds) => ({ ...now, active_game_no }));
      void client.invalidateQueries(gameIdsQuery);
      changePlayer(client);
      if (answer?.resync_required) {
        tell("success", "Switched. Now run the syncs below to pull this player’s scores.");
      }
    },
  });
}

export const useRecentPlaysImport = (userId: string) =>
  useImportRecentPlays(userId, {
    imported: (answer) => tell("success", recentPlaysLine(answer)),
    heartRate(result, answer) {
      const note = heartRateNote(result);
      if (!note) return;
      const text = recentPlaysLine(answer) + note;
      tell("success", text);
      if (result.state === "denied") takeBackOnReturn(text);
    },
    failed: (error) => tellFailure(error, "Failed to sync recently played"),
  });

export function useImportPumbility() {
  const client = useQueryClient();
  return useWrite({
    name: "import-pumbility",
    ...failing(client, "Failed to sync Pumbility"),
    mutationFn: () => piugameApi.syncPumbility().catch(perhapsDone),
    onSuccess(answer) {
      refreshImported(client);
      tell("success", pumbilityLine(answer ?? {}));
    },
  });
}

/** How often the status is read again until the service reports an import that it has accepted. */
const mostReads = 10;

const startedText = "Best-scores sync started. This can take a few minutes.";

/** The import of all best scores. The service runs it on its own, for minutes, and tells how far it is. */
export function useBestScoresImport(userId: string) {
  const client = useQueryClient();
  const options = syncStatusQuery(userId);
  const query = usePageQuery({
    ...options,
    refetchInterval: ({ state }) => (state.data?.sync_in_progress ? 2_000 : false),
  });
  const isRunning = isImportingBests(query.data);
  const [readsLeft, setReadsLeft] = useState(0);
  const isOver = !isRunning && !readsLeft;
  useEffect(() => {
    if (isOver) takeBack(startedText);
  }, [isOver]);

  const start = useWrite({
    name: "import-best-scores",
    ...failing(client, "Failed to start sync"),
    mutationFn: () => piugameApi.syncBestScores(),
    recover: () => async () =>
      isImportingBests(recordFrom(await piugameApi.syncStatus(userId))) || undefined,
    onSuccess() {
      setReadsLeft(mostReads);
      // Even if the page has been left: once an import is known to run, it is followed to its end.
      void client.invalidateQueries({ queryKey: options.queryKey, refetchType: "all" });
      tell("success", startedText);
    },
  });

  useEffect(() => {
    if (isRunning) setReadsLeft(0);
    if (isRunning || !readsLeft) return;
    const timer = setTimeout(() => {
      setReadsLeft(readsLeft - 1);
      // A slow answer is waited for: asking anew each time would never get one.
      void client.invalidateQueries(
        { queryKey: ["piugame-sync-status", userId] },
        { cancelRefetch: false },
      );
    }, 1_500);
    return () => clearTimeout(timer);
  }, [client, userId, isRunning, readsLeft]);

  return { query, isRunning, start };
}
