/*
 * Publishes a draft and finds out what became of it when the answer is lost. An outer write
 * resolves the media address and reads the current posts, then starts an inner write that sends
 * the request. If that one gets no answer, its recovery looks for a matching post that wasn't
 * there before. Success reports the draft as sent and refreshes the posts and insights.
 */
import { useQueryClient } from "@tanstack/react-query";
import { ApiError, TimedOut } from "@/api/client";
import type { InstagramPublishRequest } from "@/api/groups/instagram";
import { isAnswerLost, lookForNew, readPresent, Unconfirmed } from "@/api/lostAnswers";
import type { InstagramMedia } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { useMake } from "@/shell/useMake";
import { startWrite } from "@/ui/useWrite";
import { instagramMediaQuery } from "../../media/queries";
import { uploadPicture } from "../../media/uploadPicture";
import { isPublished, type NewPost } from "./rules";

/**
 * A picture wins over the address and is uploaded for one. Throwing for a Reel stops the write
 * before anything is sent.
 */
function addressOf({ format, image, address }: NewPost) {
  if (!image) return address.trim();
  if (format !== "REELS") return uploadPicture(image);
  throw new Error("Reels need a public video URL. Image uploads can publish posts or Stories.");
}

/**
 * It stays an Unconfirmed, so code that checks for that class still recognises it; just the text
 * differs.
 */
class MaybePublished extends Unconfirmed {
  override message =
    "It may have been published. Check the account on Instagram before you try again.";
}

type Sending = { post: InstagramPublishRequest; before: InstagramMedia[] };

/** Publishes on the venue's account. Once a post may be public, no press makes it public again. */
export function usePublishing(onPublished: (mediaId: string | undefined, sent: NewPost) => void) {
  const client = useQueryClient();
  const readPosts = () => readPresent(client, instagramMediaQuery);

  const sending = {
    name: "publish-on-instagram",
    nowOrNever: true,
    mutationFn: ({ post }: Sending) =>
      instagramApi.publishContent(post).catch((failure) => {
        // The service goes on when the connection breaks, too.
        const isBroken = isAnswerLost(failure) && !(failure instanceof ApiError);
        // A broken connection is turned into a timeout, with the first failure kept as its cause.
        // An ApiError passes unchanged.
        throw isBroken ? new TimedOut("", { cause: failure }) : failure;
      }),
    // The list from before the sending tells a new post from an older one with the same caption.
    // What is found takes the shape of the service's answer, so success is handled alike in both
    // cases.
    recover({ post, before }: Sending) {
      const look = lookForNew(before, readPosts, (media) => isPublished(media, post));
      return async () => {
        const found = await look();
        return found && { media_id: found.id };
      };
    },
    // The earlier posts are left out, since that list may differ between two attempts at the same
    // post.
    identity: ({ post }: Sending) => post,
  };

  return useMake({
    name: "new-instagram-post",
    nowOrNever: true,
    failureTitle: "Publishing to Instagram",
    async mutationFn(draft: NewPost) {
      // Without them, nobody could tell later whether this one has been published.
      const [media_url, before] = await Promise.all([addressOf(draft), readPosts()]);
      if (!media_url) throw new Error("Choose an image or enter a public media URL.");
      const post = { media_type: draft.format, media_url, caption: draft.caption.trim() };
      try {
        // The `await` is needed: without it, a rejection would leave this function without passing
        // the catch below.
        return await startWrite(client, sending, { post, before });
      } catch (failure) {
        throw failure instanceof Unconfirmed ? new MaybePublished("", { cause: failure }) : failure;
      }
    },
    onSuccess(answer, draft) {
      onPublished(answer?.media_id, draft);
      const { queryKey } = instagramMediaQuery;
      void client.invalidateQueries({ queryKey });
      // Comments opens on the first post of its list, which isn't the new one yet.
      void client.resetQueries({ queryKey, exact: true });
      // Insights stay fresh for five minutes, so without this they could go on without the new
      // post. The first two parts of the key cover the overview, the list and the single posts.
      void client.invalidateQueries({
        predicate: ({ queryKey: [root, part] }) => root === "instagram" && part === "insights",
      });
    },
  });
}
