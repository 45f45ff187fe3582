import { queryOptions, useMutation, useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import type { Id } from "@/api/address";
import type { NewListItem } from "@/api/records/songs";
import { songAdminApi, songsApi } from "@/api/registry";
import { songLibraryQuery } from "@/kit/chart/songLibrary";
import { useSingleWrite } from "@/ui/useSingleWrite";
import { chartFromLibrary } from "./chart";

type Viewer = string | undefined;

/** Every viewer's record of the chart; the id stays a number, or they would not be found by it. */
const chartKey = (chartId: number) => ["chart", chartId];

export const chartQuery = (chartId: number, viewer: Viewer) =>
  queryOptions({
    queryKey: [...chartKey(chartId), viewer ?? null],
    queryFn: () => songsApi.chartDetail(chartId, { user_id: viewer, follow_from_user_id: viewer }),
    enabled: Number.isFinite(chartId),
  });

export const difficultyQuery = (chartId: number) =>
  queryOptions({
    queryKey: ["chart-difficulty", chartId],
    queryFn: () => songsApi.chartDifficulty(chartId),
    enabled: chartId > 0,
    staleTime: 600_000,
  });

export const communityQuery = (chartId: number) =>
  queryOptions({
    queryKey: ["chart-community", chartId],
    queryFn: () => songAdminApi.community(chartId),
    enabled: chartId > 0,
  });

export const skillSuggestionsQuery = (chartId: number, viewer: Viewer) =>
  queryOptions({
    queryKey: ["chart-skill-suggestions", chartId, viewer ?? null],
    queryFn: () => songAdminApi.chartSkillSuggestions(chartId),
    enabled: chartId > 0,
  });

/** The player's own lists. The screens of the lists read them under the same key. */
export const userListsQuery = () =>
  queryOptions({ queryKey: ["user-lists"], queryFn: () => songsApi.lists() });

/** What the cached song library knows of the chart: enough for the page's head in its first frame. */
export function useKnownChart(chartId: number, viewer: Viewer) {
  const library = useQueryClient().getQueryData(songLibraryQuery(viewer).queryKey);
  return chartFromLibrary(library, chartId);
}

/** Asks for the page's other parts together with the chart, not after it. */
export function usePrefetchedParts(chartId: number, viewer: Viewer) {
  const queryClient = useQueryClient();
  useEffect(() => {
    if (!(chartId > 0)) return;
    void queryClient.prefetchQuery(difficultyQuery(chartId));
    void queryClient.prefetchQuery(communityQuery(chartId));
    void queryClient.prefetchQuery(skillSuggestionsQuery(chartId, viewer));
  }, [queryClient, chartId, viewer]);
}

/** Hears how a write ended: with a failure, or with none. */
export type OnOutcome = (failure?: Error) => void;

/**
 * What all writes to a chart's votes, notes and official tier have in common. They last until the new state is there,
 * so that their buttons come back together with it.
 */
function useCommunityWrite<Input>(
  chartId: number,
  onOutcome: OnOutcome,
  mutationFn: (input: Input) => Promise<unknown>,
) {
  const queryClient = useQueryClient();
  const refresh = () => queryClient.invalidateQueries(communityQuery(chartId));
  return {
    mutationFn,
    onSuccess() {
      onOutcome();
      return refresh();
    },
    onError(error: Error) {
      onOutcome(error);
      void refresh();
    },
  };
}

/**
 * Takes a tier, or null to withdraw the vote. Votes go out in the order of the presses. The cached tally stays the
 * service's: while `isPending`, the screen counts `variables` in.
 */
export function useTierVote(chartId: number, onOutcome: OnOutcome) {
  const vote = (tier: string | null) => songAdminApi.voteTier(chartId, tier);
  return useMutation({
    ...useCommunityWrite(chartId, onOutcome, vote),
    scope: { id: `tier-vote-${chartId}` },
  });
}

export function useAddNote(chartId: number, onOutcome: OnOutcome) {
  const add = (text: string) => songAdminApi.addNote(chartId, text);
  return useSingleWrite(useCommunityWrite(chartId, onOutcome, add));
}

export function useDeleteNote(chartId: number, onOutcome: OnOutcome) {
  const remove = (noteId: Id) => songAdminApi.deleteNote(chartId, noteId);
  return useSingleWrite(useCommunityWrite(chartId, onOutcome, remove));
}

/** The official tier is part of the chart's own record, which is asked for again as well. */
export function useSetOfficialTier(chartId: number, onOutcome: OnOutcome) {
  const queryClient = useQueryClient();
  const set = async (tier: string) => {
    await songAdminApi.setChartTier(chartId, tier);
    await queryClient.invalidateQueries({ queryKey: chartKey(chartId) });
  };
  return useSingleWrite(useCommunityWrite(chartId, onOutcome, set));
}

/** The cached answer takes the suggestion in at once, so that nobody begins a second one. */
export function useSuggestSkills(chartId: number, viewer: Viewer) {
  const queryClient = useQueryClient();
  const { queryKey } = skillSuggestionsQuery(chartId, viewer);
  return useSingleWrite({
    mutationFn: (slugs: string[]) => songAdminApi.submitChartSkillSuggestion(chartId, slugs),
    onSuccess({ suggestion }) {
      queryClient.setQueryData(
        queryKey,
        (now) =>
          now && {
            ...now,
            latest_suggestion: suggestion,
            eligibility: { ...now.eligibility, viewer_can_submit: false },
          },
      );
      for (const changed of [queryKey, chartKey(chartId), songLibraryQuery(viewer).queryKey]) {
        void queryClient.invalidateQueries({ queryKey: changed });
      }
    },
  });
}

type OnSaved = (listId: Id) => void;

/** Several may run side by side; `onSaved` hears of each. */
export function useAddToList(onSaved: OnSaved) {
  const queryClient = useQueryClient();
  return useMutation({
    mutationFn: ({ listId, item }: { listId: Id; item: NewListItem }) =>
      songsApi.addListItem(listId, item),
    onSuccess(_, { listId }) {
      onSaved(listId);
      return queryClient.invalidateQueries(userListsQuery());
    },
  });
}

/** Makes a list with the chart in it. */
export function useCreateList(onSaved: OnSaved) {
  const queryClient = useQueryClient();
  /** The list whose chart didn't get in: the next try for its name repeats only that step. */
  const made = useRef<{ name: string; id: Id }>(null);
  const refresh = () => queryClient.invalidateQueries(userListsQuery());
  const { write, isPending, error } = useSingleWrite({
    async mutationFn({ name, item }: { name: string; item: NewListItem }) {
      if (made.current?.name !== name) {
        made.current = { name, id: (await songsApi.createList(name)).id };
      }
      const { id } = made.current;
      await songsApi.addListItem(id, item);
      made.current = null;
      return id;
    },
    onSuccess(listId) {
      onSaved(listId);
      return refresh();
    },
    onError: () => void refresh(),
  });
  const forget = () => {
    made.current = null;
  };
  return { write, forget, isPending, error };
}
