/*
 * Loads the boards through React Query and saves what the player changes on a chart: its target,
 * its hard judge mark and its photos. A board is cleaned before it enters the cache. A write that
 * succeeds goes through changeChart, which patches the cached boards and then has them fetched
 * again. The recover functions don't rely on the cache alone: they read the board anew and look
 * there for the effect of the write.
 */
import { type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { appendPickedImage } from "@/api/forms";
import { lookForNew, lookWhether } from "@/api/lostAnswers";
import type { B1gOneBoard, B1gOneChart, B1gOnePhoto, B1gOneProgress } from "@/api/records/practice";
import { b1gOneApi } from "@/api/registry";
import { itemFrom, recordFrom } from "@/lib/records";
import type { PickedImage } from "@/platform/images";
import { useMake } from "@/shell/useMake";
import { notifyFailure } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { findChart, type PracticeChange, patchedChart, withChart } from "./board";
import { cleanBoard } from "./cleanBoard";

/**
 * Adds this key's shape to the app's shared interface by declaration merging, so the order of
 * tournament and viewer is part of the type.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "v1a-voz-board": [tournament: string, viewer: string];
  }
}

const homeCard = { queryKey: ["v1a-voz-summary"] } as const;

/** The card counts the same charts, but is read less often. */
const refreshHomeCard = (client: QueryClient, { tournament, distinct_summary }: B1gOneBoard) =>
  void client.invalidateQueries({
    ...homeCard,
    // Only a card that lists this tournament with another number of played charts is refetched.
    // With 12 on the card and 13 on the board it is; with 13 on both it is left alone. A card that
    // has no data yet gives false.
    predicate: ({ state }) =>
      !!(state.data as B1gOneProgress | undefined)?.tournaments?.some(
        ({ key, summary }) => key === tournament.key && summary?.played !== distinct_summary.played,
      ),
  });

/**
 * The viewer is part of the key because a board holds one player's scores and targets. While the
 * viewer is undefined the query doesn't run, and "anon" merely fills the key.
 */
export const boardQuery = (tournament: string, viewer?: string) =>
  queryOptions({
    queryKey: ["v1a-voz-board", tournament, viewer ?? "anon"],
    // The card is compared only after the new board has been read, and the board doesn't wait for
    // the card's refetch.
    async queryFn({ client }) {
      const board = cleanBoard(await b1gOneApi.board(tournament));
      refreshHomeCard(client, board);
      return board;
    },
    enabled: viewer !== undefined,
  });

/**
 * React Query matches keys by their beginning, so this reaches the cached boards of all
 * tournaments and viewers.
 */
const boards = { queryKey: ["v1a-voz-board"] } as const;

/** A chart as it is shown, and how to read it from the service. */
function chartIn(client: QueryClient, chartKey: string) {
  // Several boards may be cached, so the first one that lists the chart is taken. Its tournament
  // is the one that fetch asks for later.
  const board = client
    .getQueriesData<B1gOneBoard>(boards)
    .map(([, shown]) => shown)
    .find((shown) => findChart(shown, chartKey));
  return {
    shown: findChart(board, chartKey),
    async fetch() {
      const now = cleanBoard(await b1gOneApi.board(board?.tournament.key ?? ""));
      return recordFrom(findChart(now, chartKey));
    },
  };
}

/** Every write ends with this: shows the change at once, and refetches the boards behind it. */
function changeChart(
  client: QueryClient,
  chartKey: string,
  change: (chart: B1gOneChart) => B1gOneChart,
) {
  // The patch comes first, so the change is on the screen while the refetch is still under way.
  // The refetch then replaces the counts that withChart worked out with those of the service.
  changeCached<B1gOneBoard>(client, boards, (board) => withChart(board, chartKey, change));
  void client.invalidateQueries(boards);
}

/**
 * Shared by the target and the hard judge mark, which differ only in the name of the write and in
 * the field they send.
 */
function usePractice<Change extends PracticeChange>(
  name: string,
  chartKey: string,
  onSaved?: (change: Change) => void,
) {
  const client = useQueryClient();
  return useWrite({
    name,
    item: chartKey,
    // A target can be typed while another is being saved.
    queued: true,
    // Only the field that changed goes along with the key, for example chart_key and hj, so saving
    // the mark can't send an outdated target.
    mutationFn: (change: Change) => b1gOneApi.savePractice({ chart_key: chartKey, ...change }),
    // The write counts as done if the board now holds the wanted value, such as a target of
    // 985000. The mark is compared as a boolean, so 1 and true are equal.
    recover: (change) =>
      lookWhether(chartIn(client, chartKey).fetch, ({ target_score, hj }) =>
        "hj" in change ? !!hj === !!change.hj : target_score === change.target_score,
      ),
    // onSaved has to come last. The target form drops its typed text there and falls back to the
    // stored target, which must be the new one by then.
    onSuccess(_, change) {
      changeChart(client, chartKey, (chart) => patchedChart(chart, change));
      void client.invalidateQueries(homeCard);
      onSaved?.(change);
    },
    onError: (error) => notifyFailure("Could not save", error),
  });
}

// One lock each: leaving the target's field for the switch saves the target, and the switch must still take the press.
export const useTarget = (chartKey: string, onSaved: (change: { target_score: number }) => void) =>
  usePractice("practice-target", chartKey, onSaved);
export const useHardJudge = (chartKey: string) =>
  usePractice<{ hj: 0 | 1 }>("practice-hj", chartKey);

export function useAddPhoto(chartKey: string, onSent: (image: PickedImage) => void) {
  const client = useQueryClient();
  return useMake({
    // Its draft has the same name: that is how a new photo ends the mark of the one before.
    name: "practice",
    item: chartKey,
    async mutationFn(image: PickedImage) {
      const form = new FormData();
      form.append("chart_key", chartKey);
      appendPickedImage(form, "photo", image);
      return itemFrom(recordFrom(await b1gOneApi.addPhoto(form)).photo);
    },
    // The photos known so far are passed with a way to read the current ones. The test accepts
    // whatever photo is new, without comparing it to the picked picture.
    recover() {
      const { shown, fetch } = chartIn(client, chartKey);
      return lookForNew(
        shown?.photos,
        async () => (await fetch()).photos,
        () => true,
      );
    },
    // A refetch may have brought the photo in already. Filtering by id before appending keeps it
    // from being listed twice: 4 and 7 plus a new 7 stay 4 and 7.
    onSuccess(photo, image) {
      onSent(image);
      changeChart(client, chartKey, (chart) => ({
        ...chart,
        photos: [...chart.photos.filter(({ id }) => id !== photo.id), photo],
      }));
    },
    onError: (error) => notifyFailure("Could not add the photo", error),
  });
}

export function useDeletePhoto(chartKey: string) {
  const client = useQueryClient();
  return useWrite<B1gOnePhoto>({
    name: "delete-result-photo",
    // The item is the photo here, not the chart, so two photos of one chart are separate items.
    item: ({ id }) => id,
    nowOrNever: true,
    mutationFn: ({ id }) => b1gOneApi.deletePhoto(id),
    // A deletion is confirmed by absence: the photo's id must not occur in the fresh list, and an
    // empty list confirms it, too.
    recover: (deleted) =>
      lookWhether(chartIn(client, chartKey).fetch, ({ photos }) =>
        photos.every(({ id }) => id !== deleted.id),
      ),
    onSuccess: (_, deleted) =>
      changeChart(client, chartKey, (chart) => ({
        ...chart,
        photos: chart.photos.filter(({ id }) => id !== deleted.id),
      })),
    onError: (error) => notifyFailure("Could not delete the photo", error),
  });
}
