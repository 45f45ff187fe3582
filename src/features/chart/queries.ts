/*
 * Reads and writes what the chart page shows. Each query cleans the service's answer before it
 * enters the cache, and its key holds the chart's id, plus the viewer where the answer depends on
 * who asks. A successful write first changes the cached copy, so the screen follows at once, and
 * then has it fetched again. Apart from deleting a note, the writes also have a `recover`, which
 * looks in the service's current data for the change that was sent.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { ChartNote, SkillContributionStatus } from "@/api/records/songs";
import { songAdminApi, songsApi } from "@/api/registry";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { createDrafts, useDraft, withoutSent } from "@/lib/drafts";
import { asRecord } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { useWrite } from "@/ui/useWrite";
import { chartFromLibrary } from "./chart";
import {
  type CleanDetail,
  type Community,
  cleanChartDetail,
  cleanCommunity,
  cleanDifficulty,
  cleanSkillStatus,
  cleanSuggestion,
} from "./clean";
import { postedNote, withNote, withoutNote } from "./community/notes";
import { withVote } from "./community/tiers";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /**
     * The viewer is null when nobody is signed in, so that visitors have an entry of their own.
     */
    chart: [chartId: number, viewer: string | null];
    "chart-difficulty": [chartId: number];
    "chart-community": [chartId: number];
    "chart-skill-suggestions": [chartId: number, viewer: string | null];
  }
}

type Viewer = string | undefined;

/** Every viewer's record of the chart. The id stays a number: as text it would match none of them. */
const chartKey = (chartId: number) => ["chart", chartId] as const;

/**
 * The one id fills both parameters: whose scores to include and whose follows to go by.
 */
const readChart = async (chartId: number, viewer: Viewer) =>
  cleanChartDetail(
    await songsApi.chartDetail(chartId, { user_id: viewer, follow_from_user_id: viewer }),
  );

export const chartQuery = (chartId: number, viewer: Viewer) =>
  queryOptions({
    queryKey: [...chartKey(chartId), viewer ?? null],
    queryFn: () => readChart(chartId, viewer),
    enabled: Number.isFinite(chartId),
  });

/**
 * Stays fresh for 600,000 ms, ten minutes, so coming back to a chart within that time doesn't
 * request it again.
 */
export const difficultyQuery = (chartId: number) =>
  queryOptions({
    queryKey: ["chart-difficulty", chartId],
    queryFn: async () => cleanDifficulty(await songsApi.chartDifficulty(chartId)),
    enabled: chartId > 0,
    staleTime: 600_000,
    meta: { follows: "scores" },
  });

const readCommunity = async (chartId: number) =>
  cleanCommunity(await songAdminApi.community(chartId));

export const communityQuery = (chartId: number) =>
  queryOptions({
    queryKey: ["chart-community", chartId],
    queryFn: () => readCommunity(chartId),
    enabled: chartId > 0,
  });

const readSkillStatus = async (chartId: number) =>
  cleanSkillStatus(await songAdminApi.chartSkillSuggestions(chartId));

/**
 * The request doesn't name the viewer, but the answer says whether the viewer can submit. Without
 * the id in the key, one account would be shown the answer cached for another.
 */
export const skillStatusQuery = (chartId: number, viewer: Viewer) =>
  queryOptions({
    queryKey: ["chart-skill-suggestions", chartId, viewer ?? null],
    queryFn: () => readSkillStatus(chartId),
    enabled: chartId > 0,
  });

/** What the cached song library knows about the chart: enough for the page's head in its first frame. */
export function useKnownChart(chartId: number, viewer: Viewer) {
  // Reads the cache once, without fetching or subscribing: a library that arrives later doesn't
  // render the page again by itself.
  const library = useQueryClient().getQueryData(songLibraryQuery(viewer).queryKey);
  return chartFromLibrary(library, chartId);
}

/** Requests the page's other parts together with the chart instead of after it. */
export function usePrefetchedParts(chartId: number, viewer: Viewer) {
  const client = useQueryClient();
  useEffect(() => {
    // Prefetching pays no heed to a query's `enabled`, so the id is checked here. Written as a
    // negation the test also stops NaN, which `chartId <= 0` would let through.
    if (!(chartId > 0)) return;
    // A failed prefetch doesn't reject, so the promises can be dropped; the component that uses
    // the query gets to show the error.
    void client.prefetchQuery(difficultyQuery(chartId));
    void client.prefetchQuery(communityQuery(chartId));
    void client.prefetchQuery(skillStatusQuery(chartId, viewer));
  }, [client, chartId, viewer]);
}

/** For writing votes and notes: `show` changes the cached ones at once and refetches them in the background. */
function useCachedCommunity(chartId: number) {
  const client = useQueryClient();
  const refetch = () => void client.invalidateQueries(communityQuery(chartId));
  return {
    refetch,
    // The change comes before the refetch, so the service's answer has the last word over what was
    // worked out here.
    show(change: (now: Community) => Community) {
      changeCached(client, communityQuery(chartId), change);
      refetch();
    },
  };
}

/**
 * Takes a tier, or null to withdraw the vote. The cached tally only has votes that the service has accepted: while one
 * is pending, the screen counts it in.
 */
export function useTierVote(chartId: number) {
  const { user } = useAuth();
  const { show } = useCachedCommunity(chartId);
  return useWrite({
    name: "vote-tier",
    item: chartId,
    queued: true,
    failureTitle: "Could not save your vote",
    mutationFn: (tier: string | null): Promise<unknown> => songAdminApi.voteTier(chartId, tier),
    // Compares the vote the service now holds with the one sent. A missing vote is read as null,
    // so a withdrawal (tier null) is found as well; undefined means that the vote isn't there.
    recover: (tier) => async () => {
      const { tier_votes } = await readCommunity(chartId);
      return (tier_votes.viewer_vote ?? null) === tier ? tier_votes : undefined;
    },
    onSuccess(_, tier) {
      // The tally is changed on behalf of the user, so without one the cache is left alone.
      if (user) show((now) => ({ ...now, tier_votes: withVote(now.tier_votes, user, tier) }));
    },
  });
}

const noteDrafts = createDrafts("chart-note", "");

/** The player's unsent note on the chart, and its sending. */
export function useNoteDraft(chartId: number) {
  const client = useQueryClient();
  const { user } = useAuth();
  const { show } = useCachedCommunity(chartId);
  const [text, setText] = useDraft(noteDrafts, user?.id, chartId);
  const { write, isPending, error, editing } = useMake({
    name: "post-note",
    item: chartId,
    failureTitle: "Could not post your note",
    // The service's answer to the post isn't used: the note to show is put together from the user
    // and the text, and is null without a user.
    async mutationFn(body: string): Promise<ChartNote | null> {
      await songAdminApi.addNote(chartId, body);
      return user && postedNote(user, body);
    },
    // The cached notes are picked up as soon as `recover` is called, ahead of the fresh read, so
    // that an older note with the same words can be told from the new one. A match needs the same
    // author and the same text apart from outer spaces: "hi " finds "hi".
    recover: (body) =>
      lookForNew(
        knownBefore(client.getQueryState(communityQuery(chartId).queryKey))?.notes,
        async () => (await readCommunity(chartId)).notes,
        (note) => isSameId(note.user_id, user?.id) && String(note.body).trim() === body.trim(),
      ),
    onSuccess(note, body) {
      // Works from the draft as it is now, not as it was when sent, because the player may have
      // typed on in the meantime.
      setText((now) => withoutSent(now, body));
      if (note) show((now) => ({ ...now, notes: withNote(now.notes, note) }));
    },
  });
  return {
    text,
    setText: editing(setText),
    // Sends the text untrimmed and unchecked, so a caller that wants no blank notes has to hold
    // them back.
    post: () => write(text),
    isPending,
    error,
  };
}

export function useDeleteNote(chartId: number, noteId: Id) {
  const { show, refetch } = useCachedCommunity(chartId);
  return useWrite({
    name: "delete-note",
    item: noteId,
    nowOrNever: true,
    failureTitle: "Could not delete the note",
    mutationFn: () => songAdminApi.deleteNote(chartId, noteId),
    // Takes the note out of the cached list first; `show` then refetches the community.
    onSuccess: () => show((now) => ({ ...now, notes: withoutNote(now.notes, noteId) })),
    // Somebody else may have deleted it already.
    onError: refetch,
  });
}

/** The official tier is part of the chart's own record. */
export function useSetOfficialTier(chartId: number) {
  const client = useQueryClient();
  return useWrite({
    name: "set-official-tier",
    item: chartId,
    failureTitle: "Could not set the official tier",
    mutationFn: (tier: string): Promise<unknown> => songAdminApi.setChartTier(chartId, tier),
    recover: (tier) => async () => {
      // Read without a viewer: the official tier doesn't depend on who asks.
      const { chart } = await readChart(chartId, undefined);
      return chart.tier_name === tier ? chart : undefined;
    },
    onSuccess(_, tier_name) {
      // A key matches by its beginning: ["chart", 412] covers ["chart", 412, "u1"] as well as
      // ["chart", 412, null]. Each cached viewer's record therefore gets the new tier.
      const filters = { queryKey: chartKey(chartId) };
      changeCached(client, filters, ({ chart, ...rest }: CleanDetail) => ({
        ...rest,
        chart: { ...chart, tier_name },
      }));
      // Comes after the cached records are changed, so that the new tier shows while fresh data is
      // on its way.
      refreshAll(client);
    },
  });
}

export function useSuggestSkills(chartId: number) {
  const client = useQueryClient();
  const { user } = useAuth();
  return useWrite({
    name: "suggest-skills",
    item: chartId,
    failureTitle: "Could not send your suggestion",
    nowOrNever: true,
    mutationFn: (slugs: string[]) => songAdminApi.submitChartSkillSuggestion(chartId, slugs),
    // The service takes no second one before the first is decided on.
    recover: () => async () => {
      // A pending suggestion counts as the one just sent. It is wrapped as `{ suggestion }`, the
      // shape that `onSuccess` reads from a normal response.
      const { latest_suggestion: suggestion } = await readSkillStatus(chartId);
      return suggestion?.status === "pending" ? { suggestion } : undefined;
    },
    onSuccess(response) {
      const sent = asRecord(response?.suggestion);
      const { queryKey } = skillStatusQuery(chartId, user?.id);
      // Without a suggestion in the response the earlier one stays. Clearing `viewer_can_submit`
      // takes the button away at once, before the refresh confirms it.
      changeCached(client, { queryKey }, (now: SkillContributionStatus) => ({
        ...now,
        latest_suggestion: sent ? cleanSuggestion(sent) : now.latest_suggestion,
        eligibility: { ...now.eligibility, viewer_can_submit: false },
      }));
      refreshAll(client);
    },
  });
}
