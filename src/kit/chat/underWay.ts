import type { QueryClient } from "@tanstack/react-query";
import { changeDraft, createDrafts, draftsBy } from "@/lib/drafts";
import { cutText } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { confirmAction } from "@/ui/dialogs";
import type { Pressed } from "./writing";

/** The pages of the conversations that each composer writes in. */
const pages = {
  "write-message": links.conversation,
  "answer-instagram": links.instagramConversation,
};

export type ComposerName = keyof typeof pages;

/** What is on its way, by author and conversation: Android may end the app before the answer. */
export const underWay = createDrafts<(Pressed & { isTold?: boolean }) | undefined>(
  "sent-text",
  undefined,
);

export const sentItemOf = (name: ComposerName, item: string) => `${name} ${item}`;

/**
 * Tells once of each text that was on its way when the app ended or its writer logged out. Only its conversation can show
 * whether it has arrived, and gives it back if not.
 */
export function tellForgotten(client: QueryClient, author: string) {
  for (const [sentItem, pressed] of draftsBy(underWay, author)) {
    const [name, item = ""] = sentItem.split(" ") as [ComposerName, string?];
    const isPending = !!client.isMutating({ mutationKey: [name, item], exact: true });
    if (!pressed || pressed.isTold || isPending) continue;
    changeDraft(underWay, [author, sentItem], () => ({ ...pressed, isTold: true }));
    confirmAction(
      "Was this sent?",
      `“${cutText(pressed.text, 100)}” was on its way when you left. Its conversation shows whether it has arrived.`,
      () => openPath(pages[name](item)),
      { confirmLabel: "Open conversation", cancelLabel: "Not now", about: sentItem },
    );
  }
}
