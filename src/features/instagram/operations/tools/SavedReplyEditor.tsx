/*
 * Edits one saved reply, either a stored one or a draft that has yet to be created. The form's
 * values pass through replyBody before they are checked or sent. An update is patched into the
 * cached list, while a creation reads the list anew and then lets the draft go. Deleting goes
 * through the run of the shared writes for a stored reply, but stays local for a draft. Meanwhile
 * the parent is told whether there are unsaved changes, so that it can hold on to a reply that
 * others delete.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { isSameId } from "@/api/address";
import { changeCached, readAnew } from "@/api/cache";
import type { SavedReplyInput } from "@/api/groups/instagram";
import { knownBefore, lookForChanged, lookForNew, readPresent } from "@/api/lostAnswers";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { takeOff } from "@/kit/admin/asShown";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { errorText } from "@/lib/errors";
import { hasTaken } from "@/lib/isSame";
import { useForm } from "@/shell/useForm";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { Told } from "@/ui/Told";
import { fetchSavedReplies, savedRepliesQuery } from "../../media/queries";
import { replyBody, replyForm } from "./rules";

/**
 * Either reply with onChanged, or draft, but never both. The undefined members let all of them be
 * destructured, and let a check of reply tell the compiler which case it is.
 */
type SavedReplyEditorProps = {
  /** Its place in the library, counted from 1. */
  number: number;
  writes: Pick<AdminWrites, "run" | "busy" | "tell">;
} & (
  | {
      reply: InstagramSavedReply;
      /** Told whether the form has unsaved changes. */
      onChanged: (isChanged: boolean) => void;
      draft?: undefined;
    }
  | {
      reply?: undefined;
      onChanged?: undefined;
      /** A reply that is still to be made. */
      draft: { id: string; isOpened: boolean; forget: () => void };
    }
);

const { queryKey } = savedRepliesQuery;
const failed = "Could not save this reply.";

/** A form for one of the answers that all administrators share. */
export function SavedReplyEditor(props: SavedReplyEditorProps) {
  const { number, writes, reply, draft } = props;
  const { run, busy, tell } = writes;
  const client = useQueryClient();
  const change = (by: (replies: InstagramSavedReply[]) => InstagramSavedReply[]) =>
    changeCached(client, { queryKey }, by);

  // A draft has no id from the service, so its own id goes into the name and keeps the texts of
  // several drafts apart. Stored replies share a name and differ by item.
  const form = useForm<SavedReplyInput, unknown>({
    name: draft ? `instagram-reply ${draft.id}` : "instagram-reply",
    item: reply?.id,
    stored: replyForm(reply),
    nowOrNever: true,
    present:
      reply &&
      (async () => {
        // Looks the reply up in a fresh list, and gives undefined if it has been deleted
        // meanwhile. A draft has no such function, since nothing is stored that could have
        // changed.
        const now = (await fetchSavedReplies()).find(({ id }) => isSameId(id, reply.id));
        return now && replyForm(now);
      }),
    inputOf: replyBody,
    async save(values) {
      const body = replyBody(values);
      if (!reply) {
        await instagramApi.createSavedReply(body);
        // Until then, a second press would make a second one.
        return readAnew(client, { queryKey });
      }
      // The body is merged into the cached reply, so fields outside the form, such as the id,
      // stay. The other replies keep their identity and their place.
      await instagramApi.updateSavedReply(reply.id, body);
      change((replies) =>
        replies.map((each) => (isSameId(each.id, reply.id) ? { ...each, ...body } : each)),
      );
    },
    // Finds out what became of a save whose answer was lost. For a stored reply only the edited
    // parts have to match, so a colleague's change to another field doesn't make the save look
    // failed. A new reply has no id to look for: the list known before is set against a fresh one,
    // and all values have to match.
    recover({ values, edits }) {
      if (reply) {
        return lookForChanged(fetchSavedReplies, reply.id, (now) =>
          hasTaken(replyForm(now), edits, replyBody),
        );
      }
      return lookForNew(
        knownBefore(client.getQueryState<InstagramSavedReply[]>(queryKey)),
        () => readPresent(client, savedRepliesQuery),
        (now) => hasTaken(replyForm(now), values, replyBody),
      );
    },
    onSuccess() {
      tell({ message: "Saved reply updated for the admin team." });
      // Runs after save has waited for the new list, so the draft's form goes away when the
      // created reply can already be shown.
      draft?.forget();
    },
    failureTitle: failed,
  });

  const { hasEdits } = form;
  // The parent passes a new onChanged with each render. As an effect event it is always the latest
  // one, yet it doesn't make the effect run again; only a change of hasEdits does, besides the
  // first render.
  const tellChanged = useEffectEvent((isChanged: boolean) => props.onChanged?.(isChanged));
  useEffect(() => tellChanged(hasEdits), [hasEdits]);

  // Judged after trimming, so a title of nothing but spaces counts as missing. The shortcut may
  // stay empty.
  const { title, content } = replyBody(form.values);
  const isWhole = !!title && !!content;
  const [isRefused, setRefused] = useState(false);
  function save() {
    tell({});
    // Set on each press, so the notice goes away with the next press once both texts are there. An
    // incomplete reply never reaches form.save.
    setRefused(!isWhole);
    if (isWhole) form.save();
  }

  async function remove() {
    const question = "This removes it from every admin’s reply library.";
    if (!(await confirmAdmin("Delete saved reply?", question))) return;
    // A draft exists only on this side, so its texts and its id are dropped without a request.
    if (!reply) {
      form.discard();
      draft.forget();
      tell({ message: "Draft removed." });
      return;
    }
    run({
      ...takeOff(reply, {
        read: fetchSavedReplies,
        tell: replyForm,
        send: instagramApi.deleteSavedReply,
      }),
      done: "Saved reply deleted.",
      failed: "Could not delete this reply.",
      onSuccess() {
        // Dropping the edits makes hasEdits false, and with that the parent forgets its copy. If
        // they stayed, the parent would list the deleted reply again as one with unsaved changes.
        form.discard();
        change((replies) => replies.filter(({ id }) => !isSameId(id, reply.id)));
      },
    });
  }

  return (
    <Card small>
      <Row justify="space-between">
        <Pill color="accent" label={`Reply ${number}`}>
          {String(number)}
        </Pill>
        <Button
          small
          variant="quiet"
          icon="trash"
          label="Delete"
          accessibilityLabel={`Delete reply ${number}`}
          disabled={busy || form.isSaving}
          onPress={() => void remove()}
        />
      </Row>
      <Field
        label="Title"
        placeholder="Membership price"
        maxLength={80}
        autoFocus={draft?.isOpened}
        {...form.bind("title")}
      />
      <Field
        label="Shortcut"
        placeholder="membership"
        maxLength={40}
        autoCapitalize="none"
        {...form.bind("shortcut")}
      />
      <Field
        multiline
        label="Reply"
        placeholder="Thanks for asking…"
        maxLength={1_000}
        {...form.bind("content")}
      />
      <Told
        error={
          isRefused
            ? "Each saved reply needs a title and message."
            : form.error && errorText(form.error, failed)
        }
      />
      <Row wrap gap="s" justify="flex-end">
        {reply && hasEdits && (
          <Button
            small
            variant="secondary"
            label="Discard"
            accessibilityLabel={`Discard changes to reply ${number}`}
            disabled={form.isSaving}
            onPress={() => form.leave(() => setRefused(false))}
          />
        )}
        <Button
          small
          icon="checkmark"
          label={reply ? "Save changes" : "Create reply"}
          accessibilityLabel={reply ? `Save changes to reply ${number}` : `Create reply ${number}`}
          busy={form.isSaving}
          onPress={save}
        />
      </Row>
    </Card>
  );
}
