import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useId } from "react";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { DuelSetup } from "@/api/groups/duels";
import { lookForNew, lookWhether } from "@/api/lostAnswers";
import type { Duel, DuelSongEntry } from "@/api/records/battles";
import { dashboardApi, duelsApi, toolsApi } from "@/api/registry";
import type { CardChart } from "@/kit/cards/chartCards";
import { ownPicture } from "@/kit/chart/jackets";
import type { Person } from "@/kit/people/userSearch";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, itemFrom, recordFrom, recordsIn } from "@/lib/records";
import { successTap } from "@/platform/haptics";
import { useAuth } from "@/shell/session";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { isHost } from "./battle";
import { type Deck, drawFrom } from "./randomizer/deck";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    battle: [id: string, viewer: string];
    "running-battles": [viewer: string];
  }
}

const readEntry = recordReader<DuelSongEntry>({
  song_title: text,
  song_artist: text,
  song_jacket_url: text,
  song_mode: text,
  winner: text,
});

const readBattle = recordReader<Duel>({
  name: text,
  status: text,
  mode: text,
  winner: text,
  player1_name: text,
  player1_avatar: ownPicture,
  player2_name: text,
  player2_avatar: ownPicture,
  songs: listOf(readEntry),
});

const fetchBattle = async (id: string) => readBattle(itemFrom(await duelsApi.get(id)));

const pollMs = 3_000;

/** One battle, followed while it runs. */
export const battleQuery = (id: string, viewer = "") =>
  queryOptions({
    queryKey: ["battle", id, viewer],
    queryFn: () => fetchBattle(id),
    enabled: id !== "",
    refetchInterval: ({ state }) =>
      state.data?.status?.toUpperCase() === "ACTIVE" ? pollMs : false,
  });

/** What the host does with the charts of a battle. */
export type Move =
  | { kind: "draw"; level: number; mode: string }
  | { kind: "score"; entry: Id; player1: number; player2: number }
  | { kind: "return"; entry: Id }
  | { kind: "end" };

function send(id: string, move: Move) {
  switch (move.kind) {
    case "draw":
      return duelsApi.draw(id, { level: move.level, draw_mode: move.mode });
    case "score":
      return duelsApi.score(id, {
        song_entry_id: move.entry,
        player1_score: move.player1,
        player2_score: move.player2,
      });
    case "return":
      return duelsApi.removeSong(id, move.entry);
    case "end":
      return duelsApi.end(id);
  }
}

/** Changes with every move. */
const progressOf = (battle: Duel | undefined) =>
  [battle?.status, ...(battle?.songs ?? []).map(({ id, winner }) => `${id} ${winner}`)].join();

/**
 * All moves are one write: while one is on its way, and until the battle shows it, there is no other. Otherwise a second
 * press would act on a state that is over.
 */
export function useMove(id: string) {
  const client = useQueryClient();
  const { user } = useAuth();
  const { queryKey } = battleQuery(id, user?.id);
  const progress = () => progressOf(client.getQueryData(queryKey));
  return useWrite({
    name: "run-battle",
    item: id,
    // Both players and all who follow the battle see each move as what happens now.
    nowOrNever: true,
    failureTitle: "Could not update the battle",
    mutationFn: (move: Move) => send(id, move),
    // Once a late chart is on the table, the next draw is another one.
    identity: (move) => [move, progress()],
    // Nobody but the host moves.
    recover() {
      const before = progress();
      return lookWhether(
        () => fetchBattle(id),
        (battle) => progressOf(battle) !== before,
      );
    },
    onSuccess(_, { kind }) {
      refreshAll(client, { marksOnly: true });
      if (kind === "score") successTap();
    },
    settledBy: { queryKey: ["battle", id] },
  });
}

export function useChangeVisibility(id: string) {
  const client = useQueryClient();
  return useWrite({
    name: "battle-visibility",
    item: id,
    failureTitle: "Could not update visibility",
    mutationFn: (isPublic: boolean) => duelsApi.setVisibility(id, isPublic),
    recover: (isPublic) =>
      lookWhether(
        () => fetchBattle(id),
        ({ is_public }) => is_public === Number(isPublic),
      ),
    onSuccess(_, isPublic) {
      changeCached(client, { queryKey: ["battle", id] }, (battle: Duel) => ({
        ...battle,
        is_public: Number(isPublic),
      }));
      refreshAll(client);
    },
  });
}

const fetchRunning = async () => recordsIn(recordFrom(await dashboardApi.get()).duels);

const runningQuery = (viewer = "") =>
  queryOptions({
    queryKey: ["running-battles", viewer],
    queryFn: fetchRunning,
    // The next form must not take the last battle for its own.
    gcTime: 0,
  });

export function useCreateBattle() {
  const client = useQueryClient();
  const { user } = useAuth();
  const { data: running } = usePageQuery(runningQuery(user?.id));
  return useWrite({
    name: "create-battle",
    // Another form is for another battle.
    item: useId(),
    nowOrNever: true,
    failureTitle: "Could not start this battle",
    mutationFn: async (setup: DuelSetup): Promise<Pick<Duel, "id">> =>
      itemFrom(await duelsApi.create(setup)),
    recover: ({ player1_name, player2_name }) =>
      lookForNew(
        running,
        fetchRunning,
        // Somebody else may host the same two.
        (battle) =>
          isHost(battle, user?.id) &&
          battle.player1_name === player1_name &&
          battle.player2_name === player2_name,
      ),
    onSuccess: () => refreshAll(client),
  });
}

/** Somebody who can play: the signed-in user, or a player whom the search found. */
export type Player = Person & { id: Id };

const readChart = recordReader<CardChart>({
  title: text,
  artist: text,
  jacket_url: text,
  mode: text,
});

export const tryOtherRules = "Change the mode or level and try again.";

/** Deals one more chart of a deck. */
export const useDrawChart = () =>
  useWrite({
    name: "draw-chart",
    // A new table doesn't show what failed on the last one.
    item: useId(),
    async mutationFn(deck: Deck) {
      const chart = asRecord(recordFrom(await toolsApi.drawChart(drawFrom(deck))).chart);
      if (!chart) throw new Error(tryOtherRules);
      return readChart(chart);
    },
  });
