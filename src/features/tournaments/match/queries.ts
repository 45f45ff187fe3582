import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached, readAnew, refreshAll } from "@/api/cache";
import { ifThere } from "@/api/client";
import type { MatchResult } from "@/api/groups/tournaments";
import { lookWhether, readPresent, refusal } from "@/api/lostAnswers";
import type { TournamentMatchDetail } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { findNumber } from "@/lib/numbers";
import { itemFrom } from "@/lib/records";
import { mediumTap, successTap, warningTap } from "@/platform/haptics";
import { useWrite } from "@/ui/useWrite";
import { readMatch } from "../read";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    match: [matchId: string];
  }
}

const pollMs = 5_000;

async function fetchMatch(id: string) {
  const match = await tournamentsApi.match(id);
  return match ? readMatch(itemFrom(match)) : null;
}

/** A match with all that is needed to run it. Null for one that doesn't exist. */
export const matchQuery = (id: string) =>
  queryOptions({
    queryKey: ["match", id],
    queryFn: async () => (id ? ifThere(fetchMatch(id)) : null),
    refetchInterval: ({ state: { data } }) =>
      data !== null && data?.status !== "COMPLETED" && pollMs,
  });

/** What an administrator does to bring a match forward. */
export type Step =
  | { kind: "draw" | "tiebreak" }
  | { kind: "strike"; song_id: number; player_id: string }
  | { kind: "result"; result: MatchResult };

function send(id: string, step: Step) {
  switch (step.kind) {
    case "draw":
      return tournamentsApi.drawCards(id);
    case "tiebreak":
      return tournamentsApi.tiebreak(id);
    case "strike":
      return tournamentsApi.vetoSong(id, { song_id: step.song_id, player_id: step.player_id });
    case "result":
      return tournamentsApi.submitResult(id, step.result);
  }
}

/** The match after a step, as far as the step itself tells: new charts have to be read. */
function afterStep(match: TournamentMatchDetail, step: Step): TournamentMatchDetail {
  if (step.kind === "result") return { ...match, status: "COMPLETED", ...step.result };
  if (step.kind !== "strike") return match;
  const { kind, ...strike } = step;
  const others = match.vetoed_songs?.filter(({ song_id }) => song_id !== strike.song_id) ?? [];
  return { ...match, vetoed_songs: [...others, strike] };
}

type Match = TournamentMatchDetail | null | undefined;

/** Changes with every deal. */
const dealsOf = (match: Match) => [match?.status, match?.played_songs?.length].join();

const hasScores = ({ played_songs }: TournamentMatchDetail, sent: MatchResult) =>
  sent.played_songs.every(({ p1_score, p2_score }, place) => {
    const played = played_songs?.[place];
    return findNumber(played?.p1_score) === p1_score && findNumber(played?.p2_score) === p2_score;
  });

/** Whether the match has come as far as this step. Another administrator may have taken others meanwhile. */
function isTaken(step: Step, match: Match, before: Match) {
  switch (step.kind) {
    case "result":
      return match?.status === "COMPLETED" && hasScores(match, step.result);
    case "strike":
      return !!match?.vetoed_songs?.some(
        ({ song_id, player_id }) =>
          isSameId(song_id, step.song_id) && isSameId(player_id, step.player_id),
      );
    default:
      return dealsOf(match) !== dealsOf(before);
  }
}

/**
 * All steps are one write: until the match shows one, there is no other. Otherwise a second press would strike for the
 * wrong player, or draw two tiebreakers.
 */
export function useStep(id: string) {
  const client = useQueryClient();
  const { queryKey } = matchQuery(id);

  /** Any number of tiebreakers may follow each other, so the service can't tell that one was already drawn. */
  async function expectAsDealt() {
    const shown = client.getQueryData(queryKey);
    if (dealsOf(await readPresent(client, matchQuery(id))) === dealsOf(shown)) return;
    throw refusal("Somebody else has brought this match forward meanwhile, so nothing was drawn.");
  }

  return useWrite({
    name: "run-match",
    item: id,
    nowOrNever: true,
    failureTitle: "Could not update the match",
    async mutationFn(step: Step): Promise<TournamentMatchDetail | null> {
      if (step.kind === "tiebreak") await expectAsDealt();
      await send(id, step);
      if (step.kind === "draw" || step.kind === "tiebreak") await readAnew(client, { queryKey });
      return null;
    },
    // Once a late tiebreaker is on the table, the next one is another.
    identity: (step) => [step, dealsOf(client.getQueryData(queryKey))],
    recover(step) {
      const before = client.getQueryData(queryKey);
      return lookWhether(
        () => fetchMatch(id),
        (match) => isTaken(step, match, before),
      );
    },
    onSuccess(found, step) {
      changeCached(
        client,
        { queryKey },
        (match: TournamentMatchDetail) => found ?? afterStep(match, step),
      );
      refreshAll(client);
      if (step.kind === "strike") mediumTap();
      else if (step.kind !== "draw") successTap();
    },
    onError() {
      // Somebody else may have brought the match forward.
      void client.invalidateQueries({ queryKey });
      warningTap();
    },
  });
}
