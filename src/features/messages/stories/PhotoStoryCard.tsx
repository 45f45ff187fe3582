/*
 * Lets the owner put together a photo story, a picture with a caption, and send it. Both parts
 * live in a draft kept by owner id, which every change merges into. Sending waits for the
 * agreement check, then writes the draft, and what was sent is taken out of it afterwards. The
 * button for adding stays disabled until there is a photo and no choice is under way.
 */
import { useState } from "react";
import { useWhenAgreed } from "@/kit/moderation/useWhenAgreed";
import { PhotoBox } from "@/kit/photos/PhotoBox";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import { createDrafts, useDraft } from "@/lib/drafts";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { notifyFailure } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { type PhotoStory, useAddStory } from "./queries";

const drafts = createDrafts<PhotoStory>("photo-story", { caption: "" });

/** A photo that the phone has handed over only after the press stays for the next story. */
const withoutSentStory = (now: PhotoStory, sent: PhotoStory): PhotoStory => ({
  caption: "",
  photo: now.photo === sent.photo ? undefined : now.photo,
});

type PhotoStoryCardProps = { ownerId: string; onAdded: () => void };

export function PhotoStoryCard({ ownerId, onAdded }: PhotoStoryCardProps) {
  const [story, setStory] = useDraft(drafts, ownerId);
  const { photo, caption } = story;
  // The draft is read anew when this runs, since it may have changed after the press. The caption
  // is emptied, but the photo goes only if it is the very object that was sent.
  const { write, isPending, error, editing } = useAddStory(ownerId, (sent) =>
    setStory((now) => withoutSentStory(now, sent)),
  );
  // Takes just the parts that change and lays them over the latest draft. A caption typed while a
  // photo is still being read is therefore kept when the photo arrives.
  const change = editing((part: Partial<PhotoStory>) => setStory((now) => ({ ...now, ...part })));
  const whenAgreed = useWhenAgreed();
  const [isChoosing, setChoosing] = useState(false);
  const choose = () => {
    // The phone would answer a second call at once, while the photo is still being read.
    if (isChoosing) return;
    // Shows the button as busy and holds back the sending. It is undone whether a photo was
    // picked, none was, or the choice failed; picking none leaves the draft as it is.
    setChoosing(true);
    void pickPhoto({ quality: 0.88, crop: [9, 16], name: "story.jpg" })
      .then((picked) => picked && change({ photo: picked }))
      .catch((failure) => notifyFailure("Could not choose a photo", failure))
      .finally(() => setChoosing(false));
  };
  return (
    <Card
      title="Photo story"
      rests={isPending}
      right={
        <Button
          small
          variant="secondary"
          icon="photo"
          label={photo ? "Change" : "Choose"}
          busy={isChoosing}
          disabled={isPending}
          onPress={choose}
        />
      }
    >
      <Row gap="m" align="stretch">
        <PhotoBox
          photo={photo?.uri}
          label="Choose a photo"
          onPress={choose}
          style={{ width: 101, height: 180 }}
        />
        <Column fill gap="m" justify="flex-end">
          <Field
            value={caption}
            onChangeText={(next) => change({ caption: next })}
            placeholder="Caption"
            maxLength={420}
          />
          <Button
            label="Add to story"
            busy={isPending}
            disabled={!photo || isChoosing}
            onPress={() => whenAgreed(() => write(story, onAdded))}
          />
        </Column>
      </Row>
      {error && <ErrorLine error={error} fallback="Failed to add story." />}
    </Card>
  );
}
