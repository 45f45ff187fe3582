/*
 * Gathers the writes of a conversation's sheet: changing its state, adding a note and deleting
 * one. Each has its own way to find out whether it worked when the answer is lost, and then brings
 * the cached conversation up to date. They share one line of feedback, in which a failure goes
 * before the last success.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { InstagramThreadChanges } from "@/api/groups/instagram";
import {
  lookForGone,
  lookForNew,
  lookWhether,
  readFirst,
  sendOrLook,
  unanswered,
} from "@/api/lostAnswers";
import type {
  InstagramThread,
  InstagramThreadDetail,
  InstagramThreadNote,
} from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { createDrafts, useDraft, withoutSent } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { recordFrom, recordsIn } from "@/lib/records";
import { Overtaken, overPresent, withChanges } from "@/shell/edits";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { useWrite } from "@/ui/useWrite";
import { fetchInstagramThread, instagramThreadQuery } from "../queries";
import { deskOf, hasTakenChanges, withOthersTags } from "./rules";

/** Who can own a conversation. */
export const operatorsQuery = queryOptions({
  queryKey: ["instagram", "operators"],
  queryFn: async () => recordsIn(recordFrom(await instagramApi.operators()).operators),
  staleTime: 60_000,
});

/**
 * Lives outside the hook, by user and conversation, so a half-written note survives the closing of
 * its sheet.
 */
const noteDrafts = createDrafts("instagram-note", "");

/** The writes of a conversation's sheet, and how the last one has ended. */
export function useDesk(thread: InstagramThread, notes: readonly InstagramThreadNote[]) {
  const threadId = thread.id;
  const { queryKey } = instagramThreadQuery(threadId);
  const client = useQueryClient();
  const { user } = useAuth();
  const [typed, setTyped] = useDraft(noteDrafts, user?.id, threadId);
  const [done, setDone] = useState("");

  const changeDetail = (change: (detail: InstagramThreadDetail) => InstagramThreadDetail) =>
    changeCached(client, { queryKey, exact: true }, change);
  const changeNotes = (change: (notes: InstagramThreadNote[]) => InstagramThreadNote[]) =>
    changeDetail((detail) => ({ ...detail, notes: change(recordsIn(detail.notes)) }));
  // Asks the service and not the cache, since it has to tell whether a note was really added or
  // deleted.
  const readNotes = async () => recordsIn((await fetchInstagramThread(threadId)).notes);
  // An older failure would hide the new one.
  const write = { nowOrNever: true, onError: () => tell("") };

  const updating = useWrite({
    ...write,
    name: "instagram-thread",
    item: threadId,
    queued: true,
    failureTitle: "Could not update conversation",
    // Tags are taken out because they can be merged with a colleague's. Any other field that was
    // changed elsewhere since it was shown stops the write.
    async mutationFn({ tags, ...changes }: InstagramThreadChanges) {
      // An earlier press may have changed it while this one waited.
      const shown = deskOf(client.getQueryData(queryKey)?.thread ?? thread);
      const now = deskOf((await readFirst(() => fetchInstagramThread(threadId))).thread);
      // Thrown before anything is sent, so a colleague's value is not overwritten.
      if (overPresent(withChanges({}, shown, changes), now).isOvertaken) throw new Overtaken();
      const sent = {
        ...changes,
        ...(tags && { tags: withOthersTags(tags, shown.tags, now.tags) }),
      };
      // After a lost answer, the conversation is compared with what was sent, merged tags
      // included, and not with what was typed.
      return sendOrLook<{ thread?: InstagramThread }>(
        () => instagramApi.updateThread(threadId, sent),
        lookWhether(
          () => fetchInstagramThread(threadId),
          (found) => hasTakenChanges(found.thread, sent),
        ),
      );
    },
    onSuccess({ thread: changed }) {
      // A queued change that runs next reads this cache as what was shown. Without the new state,
      // it could take our own change for a colleague's.
      if (changed) changeDetail((detail) => ({ ...detail, thread: changed }));
      void client.invalidateQueries({ queryKey: ["instagram", "threads"] });
      tell("Conversation updated");
    },
  });
  const adding = useMake({
    ...write,
    name: "add-instagram-note",
    item: threadId,
    failureTitle: "Could not add note",
    mutationFn: async (text: string) =>
      recordFrom((await instagramApi.addThreadNote(threadId, text.trim())).note),
    // A note counts as ours if it wasn't among the known ones and has the same trimmed text and
    // author.
    recover: (text) =>
      lookForNew(
        notes,
        readNotes,
        ({ content, admin }) => content === text.trim() && admin?.username === user?.username,
      ),
    onSuccess(note, text) {
      // A read may have brought the note already, so its id is taken out before it is put first.
      changeNotes((all) => [note, ...all.filter(({ id }) => !isSameId(id, note.id))]);
      // Works on the draft as it is now, which may have changed since the note was sent.
      setTyped((now) => withoutSent(now, text));
      tell("Private note added");
    },
  });
  const deleting = useWrite<Id>({
    ...write,
    name: "delete-instagram-note",
    // Goes by the note and not by the conversation, unlike the two writes above.
    item: (noteId) => noteId,
    failureTitle: "Could not delete note",
    mutationFn: (noteId) => instagramApi.deleteThreadNote(threadId, noteId),
    recover: (noteId) => lookForGone(readNotes, noteId),
    onSuccess: (_, noteId) => changeNotes((all) => all.filter(({ id }) => !isSameId(id, noteId))),
  });

  // The order matters: if several have failed, the first one here is shown.
  const writes = [
    { ...updating, failed: "Could not update conversation" },
    { ...adding, forgetError: adding.hideError, failed: "Could not add note" },
    { ...deleting, failed: "Could not delete note" },
  ];
  // A write whose outcome is unknown is not reported as failed here; a note's error is still
  // handed out as noteError.
  const failure = writes.find(({ error }) => error && error !== unanswered);
  // Replaces the whole feedback: older errors have to go, or they would hide the new text.
  function tell(text: string) {
    setDone(text);
    for (const { forgetError } of writes) forgetError();
  }
  return {
    update: (changes: InstagramThreadChanges) => updating.write(changes),
    isUpdating: updating.isPending,
    note: typed,
    setNote: adding.editing(setTyped),
    noteError: adding.error,
    // Passed on untrimmed, so that onSuccess can compare the sent text with the draft as it was
    // typed.
    addNote: () => adding.write(typed),
    isAdding: adding.isPending,
    deleteNote: (noteId: Id) => deleting.write(noteId),
    /** Empty until something has been changed. */
    feedback: failure ? errorText(failure.error, failure.failed) : done,
    hasFailed: !!failure,
    clearFeedback: () => tell(""),
  };
}

export type Desk = ReturnType<typeof useDesk>;
