/*
 * Starts the writes of a conversation that don't come from its text field: reactions, unsending,
 * pins, stomps and photos. Reactions and unsending go through one path that shows a patch at once
 * and keeps it on success. Stomps and photos have no patch, as the service makes the message, so
 * they compare the thread with the ids it held before. Each write also says how to find out
 * whether it arrived when its answer is lost. Apart from pins, whose answer brings the new list, a
 * success ends in a fresh read of the thread.
 */
import type { QueryClient } from "@tanstack/react-query";
import { cancelFirstReads } from "@/api/cache";
import { appendPickedImage } from "@/api/forms";
import { lookWhether } from "@/api/lostAnswers";
import { getConversationQueryKey } from "@/api/messageKeys";
import type { Message } from "@/api/records/messages";
import { messagesApi } from "@/api/registry";
import { changeDraft } from "@/lib/drafts";
import type { PickedImage } from "@/platform/images";
import { notifyFailure, notifyUnsent } from "@/ui/dialogs";
import { startWrite } from "@/ui/useWrite";
import { refreshInbox } from "../inboxCache";
import { fetchThread, readPins, type Thread, threadBefore, threadQuery } from "../queries";
import { type Change, keepChange, lookForChange, showChange } from "./changes";
import { type Patch, setPins, setReaction, unsendMessage } from "./patches";
import { writings } from "./writing";

/**
 * Reads a thread again, if it is open. A first read that began too early to know of the change starts anew. What was
 * searched for before may have been said or taken back since.
 */
export async function refreshThread(client: QueryClient, conversationId: string) {
  void client.invalidateQueries({ queryKey: ["conversation-search", conversationId] });
  const filters = { queryKey: getConversationQueryKey(conversationId) };
  await cancelFirstReads(client, filters);
  await client.invalidateQueries(filters);
}

export const photoWrite = "send-photo";
const failsQuietly = () => undefined;

type More = { refresh?: () => void; nowOrNever?: boolean; onError?: (error: Error) => void };

/** Everything that is done to a conversation apart from writing in it. */
export function createThreadWrites(client: QueryClient, conversationId: string, viewerId: string) {
  const { queryKey } = threadQuery(conversationId);
  const change = (
    name: string,
    messageId: string,
    patch: Patch,
    request: () => Promise<unknown>,
    { refresh, ...more }: More = {},
  ) => {
    const options = {
      name,
      item: messageId,
      queued: true,
      onPress: showChange,
      mutationFn: request,
      recover: lookForChange,
      ...more,
      onSuccess(_: unknown, done: Change) {
        keepChange(client, done);
        void refreshThread(client, conversationId);
        refresh?.();
      },
    };
    // startWrite may give back nothing, hence the `?.`. The catch only stops a failure from
    // surfacing as an unhandled rejection. Telling the viewer is up to the options.
    startWrite(client, options, { conversationId, patch })?.catch(failsQuietly);
  };

  /** For what only the service can make a message of. It is found by what the thread held before. */
  function sendNew(send: () => Promise<unknown>, isIt: (type: string | undefined) => boolean) {
    // Shared by the three functions below, so each write needs a sendNew of its own. If the thread
    // held 1 and 2 before, an own image 3 counts as the new one, while an older image 2 doesn't.
    let known = new Set<string>();
    const isIn = (thread: Thread | undefined) =>
      !!thread?.messages.some(
        (each) => each.is_own && !known.has(each.id) && isIt(each.message_type),
      );
    return {
      async mutationFn() {
        const { messages } = await threadBefore(client, conversationId);
        known = new Set(messages.map(({ id }) => id));
        return send();
      },
      // After a lost answer the service is asked again, while isSeen makes do with what the cache
      // already holds.
      recover: () => lookWhether(() => fetchThread(conversationId), isIn),
      isSeen: () => isIn(client.getQueryData(queryKey)),
    };
  }

  return {
    /** `current` is the reaction that the viewer sees as their own. The same one again takes it back. */
    react(messageId: string, current: string | undefined, key: string) {
      // With "fire" given, pressing "fire" wants "" and pressing "heart" wants "heart".
      const wanted = current === key ? "" : key;
      change("react", messageId, setReaction(messageId, wanted), async () => {
        // Sending a reaction again takes it back. A press before this one may have failed.
        const thread = client.getQueryData(queryKey);
        const message = thread?.messages.find(({ id }) => id === messageId);
        const given = message ? message.viewer_reaction : (current ?? "");
        // Taking back means sending the given key once more: given "fire" and wanted "", this
        // sends "fire". If both are "", nothing is sent, as that would have nothing to take back.
        if (given !== wanted) {
          await messagesApi.setReaction(conversationId, messageId, wanted || given);
        }
      });
    },
    unsend(messageId: string) {
      change(
        "unsend",
        messageId,
        unsendMessage(messageId),
        () => messagesApi.unsendMessage(conversationId, messageId),
        {
          nowOrNever: true,
          refresh: () => refreshInbox(client, viewerId),
          onError: (error) => notifyUnsent("Could not unsend", error),
        },
      );
    },
    // The item is the conversation, not the message, because the answer replaces its whole list of
    // pins.
    pin(messageId: string, pinned: boolean) {
      const options = {
        name: "pin-message",
        item: conversationId,
        queued: true,
        failureTitle: "Could not pin",
        mutationFn: () => messagesApi.pinMessage(conversationId, messageId, pinned),
        // Comparing with `pinned` serves both directions: an unpin has arrived when the message is
        // no longer in the list.
        recover: () =>
          lookWhether(
            () => fetchThread(conversationId),
            ({ pinned_messages }) =>
              pinned_messages.some(({ message_id }) => message_id === messageId) === pinned,
          ),
        onSuccess({ pinned_messages }: Awaited<ReturnType<typeof messagesApi.pinMessage>>) {
          keepChange(client, { conversationId, patch: setPins(readPins(pinned_messages)) });
        },
      };
      startWrite(client, options, undefined)?.catch(failsQuietly);
    },
    stomp(onDone: () => void) {
      const options = {
        name: "stomp",
        item: conversationId,
        queued: true,
        // The service has a name of its own for them.
        ...sendNew(
          () => messagesApi.stompConversation(conversationId),
          (type) => type !== "text" && type !== "image",
        ),
        onSuccess: () => void refreshThread(client, conversationId),
        onError: (error: Error) => notifyFailure("Stomp", error, "Could not stomp."),
      };
      // onDone runs only after a success. As the second argument, failsQuietly covers the write's
      // failure but not an error thrown by onDone.
      startWrite(client, options, undefined)?.then(onDone, failsQuietly);
    },
    sendPhoto(image: PickedImage, replyTo: Message | undefined, onDone: () => void) {
      const form = new FormData();
      appendPickedImage(form, "image", image);
      // Fixed at the press, so choosing another message during the upload doesn't change what the
      // photo answers.
      if (replyTo) form.append("reply_to_message_id", replyTo.id);
      const options = {
        name: photoWrite,
        item: conversationId,
        nowOrNever: true,
        failureTitle: "Could not send photo",
        ...sendNew(
          () => messagesApi.sendImageMessage(conversationId, form),
          (type) => type === "image",
        ),
        // Chosen again, it is another file of the same name.
        identity: () => [image.upload.name, replyTo?.id],
        onSuccess() {
          // Only the reply that went with the photo is cleared. One chosen since is another object
          // and stays.
          changeDraft(writings, [viewerId, conversationId], (now) =>
            now.replyTo === replyTo ? { ...now, replyTo: undefined } : now,
          );
          void refreshThread(client, conversationId);
          refreshInbox(client, viewerId);
        },
      };
      startWrite(client, options, undefined)?.then(onDone, failsQuietly);
    },
  };
}
