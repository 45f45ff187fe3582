/*
 * Lets a player write a post and send it, with the draft and the sending kept in usePostDraft and
 * only layout, picking and field height handled here. Every edit goes through setDraft as a change
 * to the latest draft, while opening or closing the link's row goes through showLink, which
 * doesn't count as an edit. The draft outlives this component, so it may already hold text, photos
 * or a link on the first render. "Post" needs content and waits until picking has ended.
 */
import { useEffect, useEffectEvent } from "react";
import { StyleSheet } from "react-native";
import { useComposerHeight } from "@/kit/comments/useComposerHeight";
import { usePicking } from "@/kit/photos/usePicking";
import { pickImages } from "@/platform/images";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { notify } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Rest } from "@/ui/Rest";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { AttachedPhotos } from "./AttachedPhotos";
import { hasContent, MAX_PHOTOS, type PostDraft } from "./draft";
import { usePostDraft } from "./usePostDraft";

/**
 * Bounds of the text field's height; an empty field is set to the lower one directly, without
 * regard to the measured size.
 */
const lowest = 84;
const highest = 260;

/** Where a player writes a post: text, photos and a link to a video. */
export function PostComposer() {
  const { theme } = useTheme();
  const size = useComposerHeight(lowest, highest);
  const { draft, setDraft, showLink, send, sending, error } = usePostDraft();
  const { text, photos, link, linkOpen } = draft;
  // Merges into the draft as it is at that moment, not as it was rendered, so an edit to one part
  // leaves newer changes to the others in place.
  const change = (changes: Partial<PostDraft>) => setDraft((now) => ({ ...now, ...changes }));
  const { isPicking, pick } = usePicking("Could not attach images");
  // As an effect event it can read the link without being a dependency, so the effect runs on
  // mount alone and a row closed later stays closed.
  const openKept = useEffectEvent(() => link && showLink(true));
  // Out of sight, a link from days ago would go out with the next post.
  useEffect(() => void openKept(), []);

  const choose = async () => {
    const picked = await pickImages({ limit: MAX_PHOTOS - photos.length, quality: 0.85 });
    // No list at all means that access was refused. An empty list means that nothing was chosen,
    // which needs no message.
    if (!picked) {
      notify("Permission needed", "Allow photo library access to attach images.");
      return;
    }
    if (!picked.length) return;
    // Text may have been typed while the picker was open, so the photos are added to the current
    // draft. The limit is applied again here, as a picker may exceed it: 6 attached and 5 picked
    // make 11, of which the first 9 stay.
    setDraft((now) => ({ ...now, photos: [...now.photos, ...picked].slice(0, MAX_PHOTOS) }));
  };

  // The text field stands outside Rest and can be typed in while a post is sent; the words added
  // meanwhile stay in the draft. Photos and link are reset by a successful sending, so their
  // controls rest until it is over.
  return (
    <Card>
      <Field
        multiline
        value={text}
        onChangeText={(next) => {
          size.onChangeText(text, next);
          change({ text: next });
        }}
        onContentSizeChange={size.onContentSizeChange}
        placeholder="What's on your mind?"
        maxLength={5000}
        style={{ height: text ? size.height : lowest }}
      />
      <Rest when={sending}>
        <AttachedPhotos
          photos={photos}
          onRemove={(photo) => change({ photos: photos.filter((each) => each !== photo) })}
        />
        {linkOpen && (
          <Row gap="s">
            <IconSymbol name="play.rectangle.fill" color="textDim" />
            <Column fill>
              <Field
                value={link}
                onChangeText={(next) => change({ link: next })}
                placeholder="Paste YouTube URL"
                autoCapitalize="none"
                keyboardType="url"
              />
            </Column>
            <IconButton
              icon="xmark"
              label="Remove the video link"
              size={18}
              onPress={() => change({ link: "", linkOpen: false })}
            />
          </Row>
        )}
      </Rest>
      <Row gap="xs" style={styles.tools}>
        <IconButton
          icon="photo"
          label="Attach photos"
          busy={isPicking}
          disabled={sending || photos.length >= MAX_PHOTOS}
          onPress={() => pick(choose)}
        />
        {photos.length > 0 && (
          <Txt kind="label" color="accent" tabular style={styles.count}>
            {photos.length}
          </Txt>
        )}
        <IconButton
          icon="play.rectangle.fill"
          label="Add a video link"
          expanded={linkOpen}
          disabled={sending}
          color={linkOpen ? "accent" : "text"}
          style={linkOpen && { backgroundColor: theme.accentTint }}
          onPress={() => showLink(!linkOpen)}
        />
        <Column fill align="flex-end">
          <Button
            label="Post"
            busy={sending}
            disabled={isPicking || !hasContent(draft)}
            onPress={() => void send()}
          />
        </Column>
      </Row>
      {error && <ErrorLine error={null} fallback={error} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  // Aligns the first icon with the text above, not its touch target.
  tools: { marginLeft: -space.s },
  // Closer to the photo icon than to the next one.
  count: { marginLeft: -space.s, marginRight: space.s },
});
