/*
 * Lets an administrator compose one reply of a chosen kind and send it into a conversation. The
 * fields edit a draft kept per user and thread, while the picked photo and post are plain
 * component state. On submit, messageFrom turns these into a message or into a text that says what
 * is wrong, and only a message goes on to the mutation. That uploads a photo first where there is
 * one, then calls onSend, and success retires the draft.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet } from "react-native";
import type { InstagramSendInput } from "@/api/groups/instagram";
import { createDrafts, useDraft } from "@/lib/drafts";
import type { PickedImage } from "@/platform/images";
import { SERVICE_ORIGIN } from "@/settings";
import { useAuth } from "@/shell/session";
import { useMake } from "@/shell/useMake";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { startWrite } from "@/ui/useWrite";
import { instagramMediaQuery } from "../../media/queries";
import { ChoicesEditor } from "./ChoicesEditor";
import { KindGrid } from "./KindGrid";
import { PhotoChoice } from "./PhotoChoice";
import { PostGrid } from "./PostGrid";
import { photoUpload } from "./photoUpload";
import { emptyReply, messageFrom, type RichReply } from "./rules";

type InstagramRichReplySheetProps = {
  /** Whose answer it is: what is typed here is never offered to another customer. */
  threadId: string;
  /** How many that had failed stand in the conversation by now. */
  found: number;
  /**
   * Visibility is a prop, so the photo, the chosen post and the last sent reply outlast a closing
   * for as long as the parent keeps the sheet mounted.
   */
  visible: boolean;
  onClose: () => void;
  /** Fails with what the sheet shows. */
  onSend: (message: InstagramSendInput) => Promise<unknown>;
};

/**
 * What one submit took with it. The reply is the very object shown at that moment, which lets
 * end() tell by identity whether the draft has been edited since.
 */
type Sending = { reply: RichReply; message: InstagramSendInput; photo?: PickedImage };

/**
 * The empty reply doubles as a marker: the code below compares with === against this one object,
 * so an equal copy of it would count as a draft.
 */
const replies = createDrafts("instagram-rich-reply", emptyReply);

/** Answers a customer with a photo, with choices, a link or one of the venue's posts. */
export function InstagramRichReplySheet(props: InstagramRichReplySheetProps) {
  const { threadId, found, visible, onClose, onSend } = props;
  const client = useQueryClient();
  const { user } = useAuth();
  const [draft, setDraft] = useDraft(replies, user?.id, threadId);
  // What has been sent is no draft any more, but stays at hand for the next reply.
  const [sent, setSent] = useState(emptyReply);
  // Say "Hi" was sent: the draft is empty again and the fields still show "Hi" from what was sent.
  // Once anything is changed, the draft differs from the empty reply and is shown instead.
  const reply = draft === emptyReply ? sent : draft;
  // Not part of the draft, so it is gone when the sheet unmounts.
  const [photo, setPhoto] = useState<PickedImage>();
  const [postId, setPostId] = useState<string>();
  // What messageFrom found wrong. While it is set, it takes the place of a sending error in the
  // footer.
  const [missing, setMissing] = useState("");

  // Only looks at what the cache holds and follows it, without fetching. The request itself comes
  // from elsewhere, such as the post grid, which runs the same query once that kind is chosen.
  const newest = useQuery({ ...instagramMediaQuery, enabled: false }).data?.[0]?.id;
  // Sets state while rendering, which React answers by rendering again at once. The check for a
  // missing postId is what ends this: after the first pass it is filled. It also keeps a later
  // refresh of the list from replacing a choice. With no posts it stays undefined.
  if (!postId && newest) setPostId(newest);

  // Retires a reply that went out. The draft is emptied only if it is still the same object: if
  // "Hi" was sent and became "Hi there" meanwhile, the draft is a new object and is kept.
  const end = (done: RichReply) => {
    setSent(done);
    setDraft((now) => (now === done ? emptyReply : now));
  };
  const sending = useMake({
    name: "instagram-rich-reply",
    item: threadId,
    nowOrNever: true,
    // A photo has to be uploaded first, because the message carries its address and not the image.
    // If the upload gives no address, this throws before onSend, so nothing is sent. A picked
    // photo is ignored when the message is of another type.
    async mutationFn({ message, photo: image }: Sending) {
      if (message.type !== "image" || !image) return onSend(message);
      const url = await startWrite(client, photoUpload(threadId), image);
      if (!url) throw new Error(unsent);
      return onSend({ ...message, attachment_url: url });
    },
    onSuccess: (_, { reply: done }) => end(done),
  });
  // An effect event, so that it reads the current input and draft setter without making the effect
  // below run on each render. It treats the last input as delivered and drops the error that went
  // with it.
  const onFound = useEffectEvent(() => {
    if (sending.input) end(sending.input.reply);
    sending.forgetError();
  });
  // Runs on mount and whenever the count changes, but acts only above zero. Going from 1 to 2 ends
  // the sending again, while going back to 0 does nothing.
  useEffect(() => {
    if (found) onFound();
  }, [found]);

  const change = sending.editing((part: Partial<RichReply>) => {
    // Or it would be back once the draft is empty again.
    setSent(emptyReply);
    // Builds on the reply shown, not on the draft, so the first edit after a sending keeps the
    // other fields of what was sent. Two calls within one render would both start from the same
    // reply and the later one would win, so fields that change together belong in one call.
    setDraft({ ...reply, ...part });
  });
  // The footer shows one line from two sources, so both have to be cleared for it to go away.
  const forgetError = () => {
    setMissing("");
    sending.forgetError();
  };
  // Old errors go first, or the line of an earlier attempt would still stand beside a new one that
  // gets through.
  const submit = () => {
    forgetError();
    const message = messageFrom(reply, photo?.uri, postId);
    // A string is the text to show and ends the attempt here. An object is the message to send.
    if (typeof message === "string") return setMissing(message);
    sending.write({ reply, message, photo }, onClose);
  };
  // Shared by the photo label, the prompt and the link message, so text typed for one kind is
  // still there after switching to another.
  const bindText = { value: reply.text, onChangeText: (text: string) => change({ text }) };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      motion="slide"
      dim={0.72}
      maxHeight="92%"
      eyebrow="RICH REPLY"
      title="Send more than text"
      subtitle="These actions are delivered inside the Instagram conversation."
      closeLabel="Close rich reply"
      backdropLabel="Close rich reply"
      rests={sending.isPending}
      footer={
        <Column gap="s">
          {(missing || sending.error) && (
            <ErrorLine error={missing ? null : sending.error} fallback={missing || unsent} />
          )}
          <Row gap="s">
            <Button variant="text" label="Cancel" disabled={sending.isPending} onPress={onClose} />
            <Button
              fill
              icon="paperplane.fill"
              label="Send to Instagram"
              busy={sending.isPending}
              busyLabel="Sending…"
              onPress={submit}
            />
          </Row>
        </Column>
      }
    >
      <KindGrid
        chosen={reply.kind}
        onChoose={(kind) => {
          forgetError();
          // Only the kind changes. Choices, link and button label stay in the reply and are back
          // when their kind is chosen again.
          change({ kind });
        }}
      />
      {reply.kind === "photo" && (
        <>
          <PhotoChoice threadId={threadId} photo={photo} onChange={setPhoto} />
          <Field
            label="Internal label (optional)"
            placeholder="What this image is about"
            maxLength={80}
            hint="Instagram receives the image itself. The label helps identify it in Tavoro’s history."
            {...bindText}
          />
        </>
      )}
      {reply.kind === "quick" && (
        <>
          <Field
            multiline
            label="Prompt"
            placeholder="Which session works for you?"
            maxLength={1_000}
            {...bindText}
          />
          <ChoicesEditor choices={reply.choices} onChange={(choices) => change({ choices })} />
        </>
      )}
      {reply.kind === "link" && (
        <>
          <Field
            multiline
            label="Message"
            placeholder="You can book your next session here."
            maxLength={1_000}
            {...bindText}
          />
          <Row gap="m" align="flex-end">
            <Column style={styles.label}>
              <Field
                label="Button label"
                placeholder="Book now"
                maxLength={20}
                value={reply.buttonLabel}
                onChangeText={(buttonLabel) => change({ buttonLabel })}
              />
            </Column>
            <Column style={styles.link}>
              <Field
                label="HTTPS link"
                placeholder={`${SERVICE_ORIGIN}/dojo`}
                autoCapitalize="none"
                keyboardType="url"
                value={reply.link}
                onChangeText={(link) => change({ link })}
              />
            </Column>
          </Row>
        </>
      )}
      {reply.kind === "post" && <PostGrid chosen={postId} onChoose={setPostId} />}
    </BottomSheet>
  );
}

/**
 * Stands below its uses, which works because they run on rendering or sending, after the whole
 * module has been evaluated.
 */
const unsent = "Could not send this message.";

/**
 * The link gets twice the width of the label: of 300 free points, 100 go to the label and 200 to
 * the link.
 */
const styles = StyleSheet.create({ label: { flex: 1 }, link: { flex: 2 } });
