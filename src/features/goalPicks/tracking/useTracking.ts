import { useQuery, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { isAnswerLost, Unconfirmed } from "@/api/lostAnswers";
import type { GoalPick } from "@/api/records/goalPicks";
import type { NewListItem, SongList } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { currentSession } from "@/api/session";
import { holds, withChanged, withCharts, withList } from "@/kit/lists/changes";
import { addToList, createList, userListsQuery, useShowLists } from "@/kit/lists/queries";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { confirmAction } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { showFeedback } from "../queries";
import { buildListItemPayload } from "./listItem";

/** What the player has changed and not saved yet. It outlives the sheet. */
type Draft = {
  rating?: number | null;
  note?: string;
  listId?: Id;
  /** Undefined while no new list is being named. */
  newName?: string;
  /** A rating and a note were sent, and the service hasn't told that they are saved. */
  isSent?: boolean;
};

const drafts = createDrafts<Draft>("chart-read", {});

/** What of a draft isn't the same in another one. */
const without = (now: Draft, other: Draft): Draft =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => value !== other[name as keyof Draft]),
  );

type Order = { draft: Draft; list?: SongList; clears?: boolean };

const alreadyThere = "Already in list";

/** The player's read of a chart, and the list that the chart goes to. */
export function useTracking(pick: GoalPick) {
  const { user } = useAuth();
  const client = useQueryClient();
  const lists = useQuery(userListsQuery());
  const showLists = useShowLists();
  const [draft, setDraft] = useDraft(drafts, user?.id, pick.chart_id);
  const change = (fields: Draft) => setDraft((now) => ({ ...now, ...fields }));
  // After each step of a save, so that the next one repeats only what failed.
  const forget = (sent: Draft) => setDraft((now) => without(now, sent));

  const { passability_rating = null, note: savedNote = "" } = pick.player_feedback ?? {};
  const { rating = passability_rating, note = savedNote } = draft;
  const list = lists.data?.lists.find(({ id }) => id === draft.listId);
  const isRated = rating !== passability_rating;
  const isNoted = note !== savedNote;
  /** What has been changed since the last save, or it has failed. */
  const edited = Object.entries({
    isRated,
    isNoted,
    // A list that has been deleted since isn't chosen any more.
    list: lists.data ? list : draft.listId,
    newName: draft.newName?.trim(),
  }).flatMap(([field, change]) => (change ? [field] : []));

  async function create(newName: string): Promise<SongList> {
    const name = newName.trim();
    const { id } = await createList(client, name).catch((error) => {
      throw error instanceof Unconfirmed ? error : new Error("Failed to create list");
    });
    const created = { id, name, items: [] };
    showLists((all) => withList(all, created));
    forget({ newName });
    // If the chart can't be added now, the next save makes no second list.
    change({ listId: id });
    return created;
  }

  async function add(item: NewListItem, target?: SongList) {
    if (!target) return "";
    if (holds(target, item)) return alreadyThere;
    try {
      await addToList(target.id, item);
      return `Added to "${target.name}"`;
    } catch (error) {
      const reason = errorText(error, "Failed to add");
      if (reason.includes("already")) return alreadyThere;
      throw new Error(reason);
    }
  }

  async function sendRead(read: { passability_rating: number | null; note: string }, sent: Draft) {
    const answer = await songsApi.saveChartFeedback(pick.chart_id, read);
    showFeedback(client, pick.chart_id, { ...read, ...answer?.feedback });
    forget({ rating: sent.rating, note: sent.note, isSent: true });
  }

  async function saveRead(sent: Draft) {
    if (!isRated && !isNoted && !sent.isSent) return "";
    change({ isSent: true });
    await sendRead({ passability_rating: rating, note }, sent).catch((error) => {
      if (!sent.isSent && !isAnswerLost(error)) forget({ isSent: true });
      throw error;
    });
    return isRated === isNoted ? "Saved read + note" : isRated ? "Saved read" : "Saved note";
  }

  async function save({ draft: sent, list: chosen }: Order) {
    const session = currentSession();
    const item = buildListItemPayload(pick);
    const target = sent.newName?.trim() ? await create(sent.newName) : chosen;
    const adding = add(item, target);
    const [added] = await Promise.allSettled([adding]);
    // Not in the name of whoever has signed in meanwhile.
    const reading = session.during(() => saveRead(sent));
    await Promise.allSettled([reading]);
    const isAdded = target && added.status === "fulfilled";
    if (isAdded) forget({ listId: target.id });
    showLists((all) => (isAdded ? withChanged(all, target.id, withCharts([item])) : all));
    return [await adding, await reading].filter(Boolean).join(" · ");
  }

  async function clear({ draft: sent }: Order) {
    await sendRead({ passability_rating: null, note: "" }, sent);
    return "Cleared your read";
  }

  const shared = {
    name: "track-chart",
    item: pick.chart_id,
    failureTitle: "Could not save your read",
  };
  const { write, editing, ...state } = useMake({
    ...shared,
    // All else stands in a record: sent twice, it is the same.
    isNew: ({ draft: sent }) => !!sent.newName?.trim(),
    mutationFn: save,
  });
  // By itself, as it says nothing about a list that was sent.
  const clearing = useWrite({ ...shared, mutationFn: clear });
  const edit = (fields: Draft) => {
    change(fields);
    // What is back as it is stored is no change, unless something else was sent.
    if (!draft.isSent && !state.isPending) forget({ rating: passability_rating, note: savedNote });
  };

  return {
    ...state,
    lists,
    list,
    rating,
    note,
    newName: draft.newName,
    change: editing(edit),
    /** For `EarlierEdits`. */
    form: {
      isNew: false,
      edited,
      isSaving: state.isPending,
      leave: (close: () => void, loss = "They have not been saved.") =>
        confirmAction(
          "Discard changes?",
          loss,
          () => {
            setDraft({});
            state.forgetError();
            close();
          },
          { confirmLabel: "Discard", destructive: true },
        ),
    },
    hasSavedRead: passability_rating !== null || savedNote !== "",
    save: (onDone: (message: string) => void) => write({ draft, list }, onDone),
    clear: (onDone: (message: string) => void) => clearing.write({ draft, clears: true }, onDone),
  };
}
