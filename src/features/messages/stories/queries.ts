/*
 * Reads stories from the messages service into the TanStack Query cache and keeps that cache in
 * step with what the viewer does. The strip has one cached entry, each owner's reel has its own,
 * and comments and statistics are cached per story. Writes mostly patch the cached entry from the
 * service's answer and then invalidate it, so the next fetch settles what the patch could not
 * know. Where an answer is lost, the `recover` functions fetch again and look for the effect of
 * the write. A module-wide counter orders count requests against the viewer's own changes, so
 * `watchStory` can't overwrite a newer pump or comment.
 */
import { type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import { isShut } from "@/api/client";
import { appendPickedImage } from "@/api/forms";
import { knownBefore, lookForNew, lookWhether, refusal } from "@/api/lostAnswers";
import { HIGHLIGHTS_QUERY_KEY } from "@/api/messageKeys";
import type {
  HighlightCircle,
  StoryComment,
  StoryCounted,
  StoryPerson,
  StoryTalk,
} from "@/api/records/stories";
import { messagesApi } from "@/api/registry";
import { asRecord, listFrom, recordFrom, recordsIn } from "@/lib/records";
import type { PickedImage } from "@/platform/images";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { useMake } from "@/shell/useMake";
import { useWrite } from "@/ui/useWrite";
import { type Circle, getNoteContent } from "./circles";
import {
  readCircle,
  readComment,
  readEngagement,
  readPerson,
  readStories,
  readViewer,
} from "./readStory";
import { kindOf } from "./storyFacts";

/**
 * Both keys hold the story id alone. The owner is needed for the request but is not part of the
 * cache entry.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "story-comments": [storyId: string];
    "story-stats": [storyId: string];
  }
}

/** One story, and whose it is. */
export type StoryRef = { ownerId: string; storyId: string };

/**
 * `me` stays empty when the answer has no record for it, so code that patches the own circle has
 * to check for it first.
 */
async function fetchHighlights() {
  const { me, circles } = recordFrom(await messagesApi.highlights());
  const own = asRecord(me);
  return { me: own && readCircle(own), circles: recordsIn(circles).map(readCircle) };
}

/**
 * The strip counts as fresh for a minute. Invalidating it overrides that, which is why the writes
 * below needn't wait for the minute to pass.
 */
export const highlightsQuery = queryOptions({
  queryKey: HIGHLIGHTS_QUERY_KEY,
  queryFn: fetchHighlights,
  staleTime: 60_000,
});

/**
 * Taken from the fetcher, so that cache updaters stop compiling when the fetched shape changes
 * under them.
 */
type Highlights = Awaited<ReturnType<typeof fetchHighlights>>;

const refreshStrip = (client: QueryClient) =>
  void client.invalidateQueries({ queryKey: HIGHLIGHTS_QUERY_KEY });

/** Shows what the viewer has just done on their own circle. The strip's next answer tells the rest. */
function changeOwnCircle(client: QueryClient, change: HighlightCircle) {
  // The merge is shallow: `{ note: null }` replaces the note and leaves `has_story` as it was.
  // Without an own circle there is nothing to patch, and the same object goes back.
  changeCached(client, { queryKey: HIGHLIGHTS_QUERY_KEY }, (now: Highlights) =>
    now.me ? { ...now, me: { ...now.me, ...change } } : now,
  );
  refreshStrip(client);
}

/**
 * The query and the calls that patch, remove or invalidate a reel take their key from here. A key
 * spelled differently in one place would miss the cached entry without any error.
 */
const reelKey = (ownerId: string) => ["messages", "story", ownerId] as const;

/**
 * The owner's id is the one asked for, not one from the answer. Name and picture come from the
 * reel's `user`, and each falls back by itself to the first story's user: an empty `username` is
 * filled from there even if the avatar was sent.
 */
async function fetchReel(ownerId: string) {
  const reel = recordFrom(await messagesApi.story(ownerId));
  const stories = readStories(listFrom(reel.stories));
  const told = readPerson(asRecord(reel.user) ?? {});
  const known = stories[0]?.user;
  const owner: StoryPerson = {
    id: ownerId,
    username: told.username || known?.username,
    avatar: told.avatar || known?.avatar,
  };
  // Missing flags become `false`, so an incomplete answer never makes the viewer an owner.
  return { owner, isOwner: !!reel.is_owner, readonly: !!reel.readonly, stories };
}

/**
 * An empty owner id would make a key and a request of its own. `OpenViewer` passes one when nobody
 * comes next, and therefore also sets `enabled` to false.
 */
export const reelQuery = (ownerId: string) =>
  queryOptions({
    queryKey: reelKey(ownerId),
    queryFn: () => fetchReel(ownerId),
    staleTime: 30_000,
  });

type Reel = Awaited<ReturnType<typeof fetchReel>>;

/** Reads a player's stories again, and the strip, where they may have been the last ones. */
export function refreshStories(client: QueryClient, ownerId: string) {
  // A reel that is on screen is fetched again at once. One that isn't is only marked stale and
  // waits for its next use.
  void client.invalidateQueries({ queryKey: reelKey(ownerId) });
  refreshStrip(client);
}

/**
 * `change` has to return a new reel and leave the given one as it is, since components may still
 * be rendering from the cached object.
 */
const changeReel = (client: QueryClient, ownerId: string, change: (reel: Reel) => Reel) =>
  changeCached(client, { queryKey: reelKey(ownerId) }, change);

/** The order in which counts were asked for and changed: an answer from before the viewer's own change would undo it. */
let moment = 0;
/**
 * Holds, by story id, the value of `moment` at the viewer's last change. A story without an entry
 * counts as 0, which is below any request, because the counter is raised before it is first used.
 */
const changedAt = new Map<string, number>();

/**
 * Replaces the story's whole `engagement` and doesn't merge it with the old one. An answer without
 * counts leaves the cache alone, and the other stories keep their identity.
 */
function showCounts(client: QueryClient, { ownerId, storyId }: StoryRef, answer: StoryCounted) {
  const counts = asRecord(answer?.engagement);
  if (!counts) return;
  const engagement = readEngagement(counts);
  changeReel(client, ownerId, (reel) => ({
    ...reel,
    stories: reel.stories.map((story) => (story.id === storyId ? { ...story, engagement } : story)),
  }));
}

/**
 * The stamp is set when the answer arrives. If watching was asked for at 1 and a pump is answered
 * at 2, a late answer to the watching fails `1 > 2` and is dropped. Watching again takes 3, and
 * its counts are shown.
 */
function showOwnChange(client: QueryClient, story: StoryRef, answer: StoryCounted) {
  changedAt.set(story.storyId, ++moment);
  showCounts(client, story, answer);
  // What was found after a lost answer comes without counts.
  if (!answer?.engagement) void client.invalidateQueries({ queryKey: reelKey(story.ownerId) });
}

/**
 * Tells the service that a story is being watched, and brings its counts up to date. Nobody asked for either, so nobody is
 * told of a failure.
 */
export function watchStory(client: QueryClient, story: StoryRef) {
  const { ownerId, storyId } = story;
  // Taken once, before either request leaves, so that both answers are judged by when they were
  // asked for and not by when they arrive.
  const askedAt = ++moment;
  const show = (answer: StoryCounted) => {
    if (askedAt > (changedAt.get(storyId) ?? 0)) showCounts(client, story, answer);
  };
  // The two requests run side by side, and either may answer first. Each is enough to update the
  // counts, so the failure of one doesn't hold back the other.
  messagesApi
    .markStoryViewed(ownerId, storyId)
    .then((answer) => {
      // Counts that are too old are skipped inside `show`, but the strip is read again all the
      // same.
      show(answer);
      refreshStrip(client);
    })
    // It may have ended or been deleted since it was loaded.
    .catch((failure) => isShut(failure) && refreshStories(client, ownerId));
  messagesApi
    .storyEngagement(ownerId, storyId)
    .then(show)
    .catch(() => undefined);
}

/** `isPumped` is what the viewer sees. */
export function usePumpStory(story: StoryRef, isPumped: boolean) {
  const client = useQueryClient();
  return useWrite({
    name: "pump-story",
    item: story.storyId,
    failureTitle: "Could not pump",
    // The request is a toggle: sending it twice would undo the first one. After a lost answer the
    // state is therefore looked up and not sent again.
    mutationFn: () => messagesApi.toggleStoryPump(story.ownerId, story.storyId),
    // `isPumped` is the state before the press. With `false`, the test holds once the service
    // reports `user_pumped: true`, since `true !== false`. A missing value counts as not pumped.
    recover: () =>
      lookWhether(
        () => messagesApi.storyEngagement(story.ownerId, story.storyId),
        ({ engagement }) => !!engagement?.user_pumped !== isPumped,
      ),
    onSuccess: (answer) => showOwnChange(client, story, answer),
  });
}

/**
 * The two removals differ only in these values. Everything after the request is the same for both.
 */
const removals = {
  archive: { request: messagesApi.archiveStory, failureTitle: "Could not archive the story" },
  delete: { request: messagesApi.deleteStory, failureTitle: "Could not delete the story" },
};

export function useRemoveStory(how: keyof typeof removals, { ownerId, storyId }: StoryRef) {
  const client = useQueryClient();
  const { request, failureTitle } = removals[how];
  return useWrite({
    name: `${how}-story`,
    item: storyId,
    failureTitle,
    nowOrNever: true,
    mutationFn: () => request(ownerId, storyId),
    // Asks the service directly, because the cached reel still holds the story. The removal counts
    // as done when no story has this id, which is also true of an empty reel.
    recover: () =>
      lookWhether(
        () => fetchReel(ownerId),
        ({ stories }) => stories.every(({ id }) => id !== storyId),
      ),
    identity: () => storyId,
    onSuccess(answer) {
      const stories = readStories(answer?.stories);
      changeReel(client, ownerId, (reel) => ({ ...reel, stories }));
      // Of two removals, the first one's answer may arrive last.
      void client.invalidateQueries({ queryKey: reelKey(ownerId) });
      // With no story left, `has_story` becomes false. `circlesOf` still keeps the own circle, as
      // it puts the viewer first without asking for a story or a note.
      changeOwnCircle(client, { has_story: stories.length > 0 });
    },
  });
}

async function fetchComments({ ownerId, storyId }: StoryRef) {
  const { comments } = recordFrom(await messagesApi.storyComments(ownerId, storyId));
  return recordsIn(comments).map(readComment);
}

/**
 * A stale time of 0 makes comments stale on arrival, so opening them again fetches them again,
 * while the cached ones can be shown meanwhile.
 */
export const storyCommentsQuery = (story: StoryRef) =>
  queryOptions({
    queryKey: ["story-comments", story.storyId],
    queryFn: () => fetchComments(story),
    staleTime: 0,
  });

/**
 * Only comments with an id can be told apart from those known before, so the search for a lost one
 * leaves out the rest.
 */
const hasId = (comment: StoryComment): comment is StoryComment & { id: Id } => !!comment.id;

/**
 * Ids are compared as strings, so 7 and "7" are the same writer. `text` has to be trimmed already,
 * as only the comment's own content is trimmed here.
 */
const isWrittenBy =
  (id: Id | undefined, text: string) =>
  ({ user, content }: StoryComment) =>
    String(user?.id) === String(id) && content?.trim() === text;

export function useWriteComment(story: StoryRef, onSent: (typed: string) => void) {
  const client = useQueryClient();
  const { user } = useAuth();
  const { queryKey } = storyCommentsQuery(story);
  return useMake({
    name: "comment-on-story",
    item: story.storyId,
    failureTitle: "Failed to send comment.",
    // The service gets the trimmed words, whereas `onSent` later gets them as typed, which lets
    // the caller find them in its draft.
    mutationFn: (typed: string) =>
      messagesApi.addStoryComment(story.ownerId, story.storyId, typed.trim()),
    recover(typed) {
      // Filled by the look below with the list it has just fetched, so a comment that is found
      // brings the whole list along without another request.
      let comments: StoryComment[] = [];
      const look = lookForNew(
        knownBefore(client.getQueryState(queryKey))?.filter(hasId),
        async () => {
          comments = await fetchComments(story);
          return comments.filter(hasId);
        },
        isWrittenBy(user?.id, typed.trim()),
      );
      // Gives an answer of the same shape as the service's own, so `onSuccess` can treat both
      // alike. It has no `engagement`, which makes `showOwnChange` read the reel again for the
      // counts.
      return async () => (await look()) && { comments };
    },
    onSuccess(answer: StoryTalk & StoryCounted, typed) {
      onSent(typed);
      if (answer?.comments) {
        const comments = recordsIn(answer.comments).map(readComment);
        changeCached(client, { queryKey }, () => comments);
      }
      showOwnChange(client, story, answer);
      // Also covers an answer without comments, where nothing was put into the cache above.
      void client.invalidateQueries({ queryKey });
    },
  });
}

export const storyStatsQuery = ({ ownerId, storyId }: StoryRef) =>
  queryOptions({
    queryKey: ["story-stats", storyId],
    // Only `viewers` goes through a reader. The spread comes first, so the read list replaces the
    // one that was sent.
    queryFn: async () => {
      const stats = recordFrom(await messagesApi.storyStats(ownerId, storyId));
      return { ...stats, viewers: recordsIn(stats.viewers).map(readViewer) };
    },
    staleTime: 0,
  });

export type PhotoStory = { caption: string; photo?: PickedImage };

export function useAddStory(ownerId: string, onSent: (story: PhotoStory) => void) {
  const client = useQueryClient();
  // A new one can only be told from those that are known.
  useEffect(() => void client.prefetchQuery(reelQuery(ownerId)), [client, ownerId]);
  return useMake({
    name: "add-story",
    failureTitle: "Failed to add story.",
    // Without a photo it throws before a form is built, so no request is made. A blank caption is
    // left out of the form altogether.
    async mutationFn({ caption, photo }: PhotoStory): Promise<unknown> {
      if (!photo) throw refusal("Choose an image first.");
      const form = new FormData();
      form.append("story_type", "image");
      if (caption.trim()) form.append("caption", caption.trim());
      appendPickedImage(form, "image", photo, "story.jpg");
      return messagesApi.createStoryItem(form);
    },
    // Looks for an image story that wasn't in the cached reel and has the same trimmed caption. A
    // blank caption matches a story without one, as both become "".
    recover: ({ caption }) =>
      lookForNew(
        client.getQueryData(reelQuery(ownerId).queryKey)?.stories,
        async () => (await fetchReel(ownerId)).stories,
        (story) => kindOf(story) === "image" && (story.caption ?? "").trim() === caption.trim(),
      ),
    onSuccess(_, story) {
      onSent(story);
      // The answer doesn't hold the new story, so the list is no longer complete.
      client.removeQueries({ queryKey: reelKey(ownerId), type: "inactive" });
      // The removal above takes only reels that nothing on screen uses. One in use stays visible
      // and is read again here.
      void client.invalidateQueries({ queryKey: reelKey(ownerId) });
      changeOwnCircle(client, { has_story: true, has_unseen: true });
    },
  });
}

/** The look for a status note with these words, or for none. */
const lookForNote = (words: string) => async () => {
  // Returns the circle and not just `true`, so a match is truthy even when the words looked for
  // are empty. `words` has to be trimmed, because `getNoteContent` trims what it reads.
  const { me } = await fetchHighlights();
  return me && getNoteContent(me.note) === words ? me : undefined;
};

/** The status note as its owner types over it, and how to take it off. */
export function useStatusNote(own: Circle, onSaved: () => void) {
  const client = useQueryClient();
  const form = useForm({
    name: "status-note",
    item: own.user.id,
    failureTitle: "Failed to save note.",
    stored: { content: getNoteContent(own.note) },
    save: ({ content }): Promise<unknown> => messagesApi.createNote({ content: content.trim() }),
    recover: ({ values }) => lookForNote(values.content.trim()),
    onSuccess(_, { values }, isDone, isHere) {
      // The typed values replace the whole note, so an older `text` can't show through. They may
      // have spaces around them, which `getNoteContent` takes off when it reads them.
      changeOwnCircle(client, { note: values });
      if (isDone && isHere) onSaved();
    },
  });
  const clear = useWrite({
    name: "clear-status-note",
    failureTitle: "Failed to clear note.",
    mutationFn: messagesApi.clearNote,
    // A note that is gone reads as "", so looking for empty words confirms that it was cleared.
    recover: () => lookForNote(""),
    onSuccess() {
      form.discard();
      changeOwnCircle(client, { note: null });
    },
  });
  return { form, clear };
}
