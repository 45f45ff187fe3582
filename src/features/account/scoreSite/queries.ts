import { type Query, type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { CredentialStatus, PiugameGameId, PiugameGameIds } from "@/api/records/piugame";
import { piugameApi } from "@/api/registry";
import { syncHeartRateAfterPiugameSync } from "@/kit/heartRate/syncHeartRate";
import { errorText } from "@/lib/errors";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { heartRateNote, isImportingBests, pumbilityLine, recentPlaysLine } from "./imports";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "piugame-credential-status": [];
    "piugame-game-ids": [];
    "piugame-sync-status": [viewer: string | null];
  }
}

export const credentialStatusQuery = queryOptions({
  queryKey: ["piugame-credential-status"],
  queryFn: async () => recordFrom(await piugameApi.credentialStatus()),
});

const readGameId = recordReader<PiugameGameId>({ name: text, hashtag: text, avatar_url: text });

export const gameIdsQuery = queryOptions({
  queryKey: ["piugame-game-ids"],
  async queryFn() {
    const { game_ids, active_game_no } = recordFrom(await piugameApi.gameIds());
    return { game_ids: recordsIn(game_ids).map(readGameId), active_game_no };
  },
  staleTime: 60_000,
});

const syncStatusQuery = (userId: string) =>
  queryOptions({
    queryKey: ["piugame-sync-status", userId],
    queryFn: async () => recordFrom(await piugameApi.syncStatus(userId)),
    refetchInterval: ({ state }) => (state.data?.sync_in_progress ? 2_000 : false),
  });

const among =
  (...roots: unknown[]) =>
  ({ queryKey: [root] }: Query) =>
    roots.includes(root);

/** Everything that shows imported scores. The feed isn't: it keeps its posts, and new ones come with a refresh. */
const ofScores = among(
  "piugame-sync-status",
  "songs-library",
  "chart",
  "tiers",
  "profile",
  "song-analytics",
  "piugame-pumbility",
  "pumbility-differentials",
  "piugame-best",
  "piugame-recent",
  "piugame-recent-heatmap",
  "grade-goals",
  "level-leaderboard",
  "scouting-card",
);

/** What the score site says of one of its players. */
const ofSitePlayer = among("piugame-sync-status", "piugame-account");

const refreshScores = (client: QueryClient) =>
  void client.invalidateQueries({ predicate: ofScores });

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

/** The last thing that happened, from whichever of the section's writes it came. */
export type Feedback = { tone: "success" | "error"; text: string };
export type Tell = (feedback: Feedback) => void;

const success = (text: string): Feedback => ({ tone: "success", text });

/** For `useWrite`: says why it failed, in a notice if the section has gone. */
const failing = (tell: Tell, fallback: string) => ({
  failureTitle: fallback,
  onError: (error: Error) => tell({ tone: "error", text: errorText(error, fallback) }),
});

export function useLink(tell: Tell) {
  const client = useQueryClient();
  return useWrite({
    name: "link-piugame",
    secret: true,
    ...failing(tell, "Failed to link PIUGame account"),
    mutationFn: piugameApi.saveCredentials,
    onSuccess() {
      showLinked(client, true);
      tell(success("PIUGame login verified and linked. Run a sync to pull your scores."));
    },
  });
}

export function useUnlink(tell: Tell) {
  const client = useQueryClient();
  return useWrite({
    name: "unlink-piugame",
    ...failing(tell, "Failed to unlink"),
    mutationFn: () => piugameApi.deleteCredentials(),
    onSuccess() {
      showLinked(client, false);
      tell(success("PIUGame account unlinked. Imported scores have been removed."));
    },
  });
}

export function useChooseGameId(tell: Tell) {
  const client = useQueryClient();
  return useWrite({
    name: "choose-game-id",
    ...failing(tell, "Switch failed"),
    mutationFn: (gameNo: Id) => piugameApi.selectGameId(gameNo),
    onSuccess(answer, active_game_no) {
      changeCached(client, gameIdsQuery, (now: PiugameGameIds) => ({ ...now, active_game_no }));
      void client.invalidateQueries(gameIdsQuery);
      changePlayer(client);
      if (answer?.resync_required) {
        tell(success("Switched. Now run the syncs below to pull this player’s scores."));
      }
    },
  });
}

export function useImportRecentPlays(userId: string, tell: Tell) {
  const client = useQueryClient();
  return useWrite({
    name: "import-recent-plays",
    ...failing(tell, "Failed to sync recently played"),
    mutationFn: () => piugameApi.syncRecentlyPlayed(),
    onSuccess(answer) {
      refreshScores(client);
      const line = recentPlaysLine(answer ?? {});
      tell(success(line));
      void syncHeartRateAfterPiugameSync(userId).then((result) => {
        // The plays have their heart rate only now.
        if (result.state === "uploaded") refreshScores(client);
        tell(success(line + heartRateNote(result)));
      });
    },
  });
}

export function useImportPumbility(tell: Tell) {
  const client = useQueryClient();
  return useWrite({
    name: "import-pumbility",
    ...failing(tell, "Failed to sync Pumbility"),
    mutationFn: () => piugameApi.syncPumbility(),
    onSuccess(answer) {
      refreshScores(client);
      tell(success(pumbilityLine(answer ?? {})));
    },
  });
}

/** The import of all best scores. The service runs it on its own, for minutes, and tells how far it is. */
export function useBestScoresImport(userId: string, tell: Tell) {
  const client = useQueryClient();
  const status = usePageQuery(syncStatusQuery(userId));
  const { data, errorUpdatedAt } = status;
  const isRunning = isImportingBests(data);
  const [isStarted, setStarted] = useState(false);
  const readStatus = () => void client.invalidateQueries(syncStatusQuery(userId));

  const start = useWrite({
    name: "import-best-scores",
    failureTitle: "Failed to start sync",
    mutationFn: () => piugameApi.syncBestScores(),
    onSuccess() {
      setStarted(true);
      readStatus();
      tell(success("Best-scores sync started. This can take a few minutes."));
    },
    onError(error) {
      tell({ tone: "error", text: errorText(error, "Failed to start sync") });
      // It may be running already, started on another phone.
      readStatus();
    },
  });

  useEffect(() => {
    if (!isRunning) return;
    // At its end, or when the page closes before: some of the scores are in by then.
    return () => refreshScores(client);
  }, [client, isRunning]);

  // The service may take a moment to report the start. Only news or a failed read lead to another read, or it would
  // never end.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (!isStarted || isRunning) return;
    const timer = setTimeout(readStatus, 1_500);
    return () => clearTimeout(timer);
  }, [isStarted, isRunning, data?.last_best_scores_sync, errorUpdatedAt]);

  return { status: data, isRunning, start };
}
