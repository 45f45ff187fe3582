/*
 * Sends a venue's reports, photos and comments. The three sending hooks work from the same venue
 * query: each `recover` compares what that query's cache held with a newly fetched venue, to find
 * out whether something that was sent has arrived although its answer is missing. A success then
 * refreshes through the shared client. The photo's caption lives in a draft for each viewer and
 * venue, which is read at the moment of sending and gives up the sent text afterwards.
 */
import { useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { refreshAll } from "@/api/cache";
import type { Upload } from "@/api/forms";
import { knownBefore, type Look, lookForNew, lookWhether } from "@/api/lostAnswers";
import { worldMaxApi } from "@/api/registry";
import { provisionalId } from "@/kit/comments/comments";
import { useGatedSend } from "@/kit/moderation/useGatedSend";
import { createDrafts, draftOf, useDraft, withoutSent } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import { fetchVenue, worldMaxVenueQuery } from "../queries";
import { hasReport, type VenueReport } from "./reports";

const verifying = "verify-venue";
const uploading = "add-venue-photo";

/** Whether a report or a photo is under way, or waits to be read. */
export function useIsSending(id: string) {
  // Both hooks run before the `||`. Written in one line, a true first one would skip the second,
  // and React needs the same hooks in each render.
  const isVerifying = useIsWriting(verifying, id);
  return useIsWriting(uploading, id) || isVerifying;
}

export function useVerifyVenue(id: string) {
  const client = useQueryClient();
  const query = worldMaxVenueQuery(id);
  return useWrite({
    name: verifying,
    item: id,
    failureTitle: "Could not confirm this venue",
    // It tells how the venue is now.
    nowOrNever: true,
    mutationFn: (status: VenueReport): Promise<unknown> => worldMaxApi.verify(id, { status }),
    recover(status) {
      // What the page knew before is the measure: with `confirmed` at 2 here, a fetched 3 shows
      // that the report came in, while a 2 with the same `last_verified_at` doesn't.
      const before = client.getQueryData(query.queryKey)?.verification_summary;
      return lookWhether(
        async () => (await fetchVenue(id)).verification_summary,
        (now) => hasReport(status, before, now),
      );
    },
    onSuccess: () => refreshAll(client, { marksOnly: true }),
    settledBy: query,
  });
}

const captions = createDrafts("venue-photo-caption", "");

/** The next photo's caption, and its upload. `onAdded` is called also when another tab is open by then. */
export function useAddPhoto(id: string, onAdded: () => void) {
  const client = useQueryClient();
  const { user } = useAuth();
  const query = worldMaxVenueQuery(id);
  const [caption, setCaption] = useDraft(captions, user?.id, id);
  const { write, isPending, error, editing, hideError } = useMake({
    name: uploading,
    // A caption of nothing but spaces counts as none, since it is trimmed before it is sent.
    isNew: (sent) => !!sent.caption.trim(),
    item: id,
    failureTitle: "Could not upload the photo",
    mutationFn: (sent: { photo: Upload; caption: string }) =>
      worldMaxApi.addPhoto(id, sent.photo, { caption: sent.caption.trim(), kind: "venue" }),
    // A photo is taken for the sent one if it bears the viewer's name and the trimmed caption, the
    // form in which the caption went out.
    recover: (sent): Look<unknown> =>
      lookForNew(
        knownBefore(client.getQueryState(query.queryKey))?.photos,
        async () => (await fetchVenue(id)).photos ?? [],
        (photo) =>
          photo.username === user?.username && (photo.caption ?? "") === sent.caption.trim(),
      ),
    onSuccess(_, sent) {
      // Starts from the caption as it is now, as the viewer may have typed on during the upload.
      setCaption((now) => withoutSent(now, sent.caption));
      onAdded();
      refreshAll(client, { marksOnly: true });
    },
    settledBy: query,
  });
  // The caption may have been typed while the phone read the photo.
  const add = (photo: Upload) => write({ photo, caption: draftOf(captions, user?.id, id) });
  return { caption, setCaption: editing<string>(setCaption), add, isPending, error, hideError };
}

/** The viewer's unsent line for the venue's discussion. */
export function useVenueComment(id: string) {
  const client = useQueryClient();
  const { user } = useAuth();
  const query = worldMaxVenueQuery(id);
  return useGatedSend<unknown>({
    item: `world-max-venue/${id}`,
    fallbackError: "Could not post your comment",
    send: (content) => worldMaxApi.addComment(id, content),
    recover: (content) =>
      lookForNew(
        knownBefore(client.getQueryState(query.queryKey))?.comments,
        async () => (await fetchVenue(id)).comments ?? [],
        (comment) => isSameId(comment.user_id, user?.id) && comment.content === content,
      ),
    // Puts the comment at the head of the cached list under a provisional id, so that it shows
    // before the venue is read again. If no venue is cached, `now` is undefined and stays so.
    onSuccess(_, content) {
      const sentAt = Date.now();
      const written = {
        id: provisionalId(sentAt),
        user_id: user?.id,
        username: user?.username,
        avatar: user?.avatar,
        content,
        created_at: new Date(sentAt).toISOString(),
      };
      client.setQueryData(
        query.queryKey,
        (now) => now && { ...now, comments: [written, ...(now.comments ?? [])] },
      );
      refreshAll(client);
    },
  });
}
