/*
 * Lists the stored replies, each in its own editor, followed by the replies that are still to be
 * made. Two draft stores, both kept per user, go with the query: the ids of begun replies, and
 * copies of the stored replies that have unsaved changes. Editors report back through onChanged
 * and forget, which keep these stores up to date.
 */
import { useState } from "react";
import { isSameId } from "@/api/address";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { usePageQuery } from "@/ui/usePageQuery";
import { savedRepliesQuery } from "../../media/queries";
import { SavedReplyEditor } from "./SavedReplyEditor";

/** The ids of those that are still to be made. Each form keeps its own texts. */
const drafts = createDrafts<readonly string[]>("instagram-new-replies", []);
/** Those with unsaved changes: once a colleague has deleted one, its form stays with what is typed there. */
const changed = createDrafts<readonly InstagramSavedReply[]>("instagram-changed-replies", []);

/** The answers that all administrators can choose in a conversation. */
export function SavedRepliesManager(writes: Pick<AdminWrites, "run" | "busy" | "tell">) {
  const { user } = useAuth();
  const query = usePageQuery(savedRepliesQuery);
  const [begun, setBegun] = useDraft(drafts, user?.id);
  const [kept, setKept] = useDraft(changed, user?.id);
  const stored = query.data ?? [];
  const isGone = (reply: InstagramSavedReply) => !stored.some(({ id }) => isSameId(id, reply.id));
  // A kept reply is added only once the stored list lacks it, so none shows twice. If A and B are
  // stored, A has edits and a colleague deletes A, the list becomes B, A.
  const replies = [...stored, ...kept.filter(isGone)];
  const [opened, setOpened] = useState<string>();
  const begin = () => {
    // The id is the React key and also part of the name under which the editor keeps its texts, so
    // it must not change while the draft exists.
    const id = `new:${Date.now()}`;
    setBegun((ids) => [...ids, id]);
    // Local state, unlike the ids: only the draft begun last takes the focus, and none does when
    // the page is opened again.
    setOpened(id);
  };
  return (
    <Card
      title="Saved replies"
      description="Reusable team answers appear inside every Instagram conversation. Admins can edit the wording before sending."
      right={<Button small variant="secondary" icon="plus" label="New reply" onPress={begin} />}
    >
      <QueryView
        query={query}
        errorText="Could not load saved replies."
        isEmpty={() => !replies.length}
        empty={
          begun.length ? null : (
            <AdminEmpty>
              No saved replies yet. Add common booking, pricing and membership answers for the team.
            </AdminEmpty>
          )
        }
      >
        {() =>
          replies.map((reply, index) => (
            <QuietBoundary key={reply.id}>
              <SavedReplyEditor
                number={index + 1}
                writes={writes}
                reply={reply}
                onChanged={(isChanged) =>
                  setKept((all) => {
                    // The old copy is taken out before the current one is added, so a reply is
                    // kept once at most.
                    const others = all.filter(({ id }) => !isSameId(id, reply.id));
                    if (isChanged) return [...others, reply];
                    // The same array is handed back when nothing was removed, so a report without
                    // effect doesn't produce a new list.
                    return others.length < all.length ? others : all;
                  })
                }
              />
            </QuietBoundary>
          ))
        }
      </QueryView>
      {begun.map((id, index) => (
        <SavedReplyEditor
          key={id}
          number={replies.length + index + 1}
          writes={writes}
          draft={{
            id,
            isOpened: id === opened,
            // Removes by id and not by position, as other drafts may have come or gone since this
            // was rendered.
            forget: () => setBegun((ids) => ids.filter((each) => each !== id)),
          }}
        />
      ))}
    </Card>
  );
}
