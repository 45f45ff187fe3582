/*
 * Shows the form for a new live session and sends it. The fields edit one draft, kept per user
 * outside this component, so closing the sheet doesn't discard what was typed. GO LIVE passes the
 * draft to `useGoLive`; on success the draft is emptied and the parent gets the new id, while a
 * failure is shown above the button. A chosen broadcast and a pasted address exclude each other:
 * typing an address clears the broadcast, and choosing a broadcast replaces the address.
 */
import type { Id } from "@/api/address";
import { channelQuery } from "@/kit/live/channelQuery";
import { useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { BottomSheet } from "@/ui/BottomSheet";
import { Field } from "@/ui/Field";
import { Column } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { Notice } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { GoLiveButton } from "../GoLiveButton";
import { BroadcastList } from "./BroadcastList";
import { emptyDraft, type LiveDraft, liveDrafts, withBroadcast } from "./liveDraft";
import { useGoLive } from "./queries";

type CreateLiveSessionSheetProps = {
  /**
   * Held back while the request is running: the sheet can't be dismissed until it is known how the
   * request ended.
   */
  onClose: () => void;
  /**
   * Gets the id of the created session; not called if the answer carries none.
   */
  onCreated: (id: Id) => void;
};

/** Starts a live session of the player's own. Mounted while it is open. */
export function CreateLiveSessionSheet({ onClose, onCreated }: CreateLiveSessionSheetProps) {
  const { user } = useAuth();
  // Kept under the user's id, so that two accounts on one device don't share a draft.
  const [draft, setDraft] = useDraft(liveDrafts, user?.id);
  const channel = usePageQuery({ ...channelQuery, staleTime: 60_000 });
  // False until the channel has loaded, so the form starts with the address field alone and the
  // list appears once a link is confirmed.
  const isLinked = !!channel.data?.linked;
  // Empties the draft only if it is still the very object that was sent. Each edit makes a new
  // object, so anything changed while the request was running is kept.
  const { write, isPending, error, editing } = useGoLive((sent) =>
    setDraft((now) => (now === sent ? emptyDraft : now)),
  );
  // For changes made by hand. The clean-up in `onGone` calls `setDraft` directly instead, because
  // it is no edit of the player's.
  const edit = editing(setDraft);
  // Merges into the latest draft rather than the one from this render, so two changes in quick
  // succession don't undo each other.
  const change = (part: Partial<LiveDraft>) => edit((now) => ({ ...now, ...part }));
  return (
    <BottomSheet
      visible
      onClose={() => isPending || onClose()}
      title="Start a live session"
      subtitle="Broadcast your arcade plays to followers in real time."
      maxHeight="92%"
      rests={isPending}
      footer={
        <Column gap="s">
          {error && <Notice text={errorText(error, "Failed to create session")} />}
          <GoLiveButton
            block
            label="GO LIVE"
            busy={isPending}
            onPress={() => write(draft, ({ id }) => id && onCreated(id))}
          />
        </Column>
      }
    >
      <Field
        label="Title (optional)"
        hint='Leave blank to auto-name "{your username} live session".'
        placeholder="Friday night doubles"
        maxLength={120}
        value={draft.title}
        onChangeText={(title) => change({ title })}
      />
      {isLinked && (
        <BroadcastList
          chosen={draft.broadcastId}
          onChoose={(broadcast) => edit((now) => withBroadcast(now, broadcast))}
          // Nobody has edited anything: that the last press got no answer stays to be read.
          onGone={() => setDraft((now) => ({ ...now, broadcastId: "", streamUrl: "" }))}
        />
      )}
      <Field
        label={isLinked ? "Or paste a stream URL" : "Stream URL (optional)"}
        hint="Viewers can tap through to watch your stream alongside the score feed."
        placeholder="https://www.youtube.com/watch?v=…"
        keyboardType="url"
        autoCapitalize="none"
        value={draft.streamUrl}
        onChangeText={(streamUrl) => change({ streamUrl, broadcastId: "" })}
      />
      <SwitchRow
        label="Unlisted"
        hint="Only visible to people you share the link with — hidden from the directory."
        on={draft.isUnlisted}
        onChange={(isUnlisted) => change({ isUnlisted })}
      />
    </BottomSheet>
  );
}
