/*
 * Shows the form that publishes a picture, Reel or Story, and asks for confirmation before it
 * sends. The form's content lives in a draft tied to the user, and the texts and fields for each
 * format come from one table. Sending is left to the publishing hook; its success comes back
 * through a callback and its failure through an effect, and both are reported with `tell`.
 */
import { useEffect, useEffectEvent } from "react";
import { unanswered } from "@/api/lostAnswers";
import { AdminSegmented } from "@/kit/admin/AdminSegmented";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { ImageChoice } from "@/kit/photos/ImageChoice";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { SentBefore } from "@/shell/SentBefore";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Txt } from "@/ui/Txt";
import { Readiness } from "./Readiness";
import { emptyPost, type Format, formats, isReady, type NewPost, withoutPublished } from "./rules";
import { usePublishing } from "./usePublishing";

const drafts = createDrafts("instagram-post", emptyPost);

/**
 * Object.keys returns plain strings, hence the cast. The choices follow the order of the table:
 * Image post, Reel, Story.
 */
const options = (Object.keys(formats) as Format[]).map((value) => ({
  value,
  label: formats[value].label,
}));

/** Publishes a picture, a Reel or a Story on the venue's account. */
export function PublishingWorkspace({ tell }: Pick<AdminWrites, "tell">) {
  const { user } = useAuth();
  const [post, setPost] = useDraft(drafts, user?.id);
  // The form may have changed while the post was under way. The update therefore compares the form
  // as it is now with what was sent, and empties just the fields that are still the same.
  const { write, isPending, error, editing } = usePublishing((mediaId, sent) => {
    tell({ message: `Published to Instagram${mediaId ? ` · media ${mediaId}` : ""}.` });
    setPost((now) => withoutPublished(now, sent));
  });
  // As an effect event this uses the latest `tell` without making it a dependency, so a new `tell`
  // doesn't report the same failure again.
  const tellFailure = useEffectEvent((failure: Error) =>
    tell({ error: errorText(failure, "Instagram could not publish this content.") }),
  );
  // Not when it fails: by then, the panel may have been closed and opened again.
  useEffect(() => {
    // `unanswered` is compared by identity and raises no message here; SentBefore gets the error
    // in any case.
    if (error && error !== unanswered) tellFailure(error);
  }, [error]);

  const { picker, address, hasCaption, noun, note, question } = formats[post.format];
  // All fields change through this. The part is merged into the latest form, so two quick changes
  // don't undo each other.
  const change = editing((part: Partial<NewPost>) => setPost((now) => ({ ...now, ...part })));
  // `post` is the form as it was when the button was pressed. Declining sends nothing and leaves
  // the last message alone.
  async function publish() {
    if (!(await confirmAdmin("Publish as @corvane?", question))) return;
    tell({});
    write(post);
  }
  // Changing to a format without a picker drops the picture. As a picture wins over an address,
  // one left behind would make a Reel look ready and then fail when sent, with no field on screen
  // to remove it.
  return (
    <Card
      title="Publish now"
      description="Create live Instagram content. Tavoro validates the asset, creates the Meta container and publishes it immediately."
    >
      <AdminSegmented
        label="Format"
        options={options}
        value={post.format}
        onChange={(format) =>
          change(formats[format].picker ? { format } : { format, image: undefined })
        }
      />
      {picker && (
        <ImageChoice
          {...picker}
          value={post.image}
          onChange={(image) => change({ image: image ?? undefined })}
        />
      )}
      <Field
        label={address}
        placeholder="https://…"
        autoCapitalize="none"
        keyboardType="url"
        value={post.address}
        onChangeText={(text) => change({ address: text })}
      />
      {hasCaption && (
        <Field
          multiline
          label="Caption"
          placeholder="Write the Instagram caption…"
          maxLength={2_200}
          value={post.caption}
          onChangeText={(caption) => change({ caption })}
        />
      )}
      <Readiness isReady={isReady(post)} note={note} />
      <SentBefore error={error} />
      <Button
        icon="paperplane.fill"
        label={`Publish ${noun} now`}
        busy={isPending}
        disabled={!isReady(post)}
        onPress={() => void publish()}
      />
      <Txt kind="caption" color="textDim">
        Scheduling, carousels and resumable video uploads need durable job storage and are
        intentionally not presented as live controls yet.
      </Txt>
    </Card>
  );
}
