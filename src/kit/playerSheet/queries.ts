/*
 * Builds the query options under which a player's sheet and board moves are fetched and cached.
 * Each answer is read before it is cached: the sheet by `readSheet`, which hands its rows to
 * `readRow`, the moves by `improvementsFrom`. The declaration merged into `QueryKeys` gives both
 * keys their types, so the parts of a key have to change there and in its query together.
 */
import { queryOptions } from "@tanstack/react-query";
import type { PlayerSheetData, PlayerSheetRow, PumbilityMetric } from "@/api/records/boards";
import { piugameApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import { improvementsFrom } from "../boards/improvements/improvementsFrom";
import { pumbilityMetrics } from "./metrics";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "pumbility-player-sheet": [playerName: string, userId: string, metric: PumbilityMetric];
    "board-differentials": [playerName: string, mode: string];
  }
}

/** The boards know players by name; an id comes with those who use the app. */
export type SheetPlayer = { playerName: string; userId?: string };

const readRow = recordReader<PlayerSheetRow>({
  title: text,
  mode: text,
  background_url: text,
  jacket_url: text,
  grade: text,
  plate: text,
});

const readSheet = recordReader<PlayerSheetData>({
  player_name: text,
  avatar: text,
  summary: recordOf(recordReader({})),
  rows: listOf(readRow),
});

/**
 * The id is part of the key, so one name with and without an id has two entries, each fresh for
 * five minutes.
 */
export const playerSheetQuery = (
  { playerName, userId = "" }: SheetPlayer,
  metric: PumbilityMetric,
) =>
  queryOptions({
    queryKey: ["pumbility-player-sheet", playerName, userId, metric],
    queryFn: async () =>
      readSheet(
        recordFrom(
          await piugameApi.pumbilityPlayerSheet({
            player_name: playerName,
            user_id: userId,
            metric,
          }),
        ),
      ),
    staleTime: 300_000,
  });

export function boardMovesQuery(playerName: string, metric: PumbilityMetric) {
  // Moves are asked for by mode, not by metric: "singles" becomes "Single", while "overall" has
  // none and leaves it undefined in the request.
  const mode = pumbilityMetrics.find(({ value }) => value === metric)?.mode;
  return queryOptions({
    queryKey: ["board-differentials", playerName, mode ?? ""],
    queryFn: async () =>
      improvementsFrom(await piugameApi.boardDifferentials(playerName, { mode })),
    staleTime: 60_000,
  });
}
