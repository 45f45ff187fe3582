/*
 * Covers two needs around a stream: a link that opens it outside the room, and a row with which
 * the host attaches an address. That row opens a dialog, which checks the typed text with
 * streamAddress, sends the result through useStreamLink and closes when the write has its answer.
 * The typed text and the refusal live in the dialog alone.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { openWebLink } from "@/shell/openWebLink";
import { Dialog } from "@/ui/Dialog";
import { Field } from "@/ui/Field";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useStreamLink } from "./queries";
import { streamAddress } from "./room";

/** For streams that can't be shown in the page. */
export function WatchStream({ url }: { url: string }) {
  // Opening the link returns a promise that nothing here waits for, which the void makes plain.
  const styles = useThemedStyles(makeStyles);
  return (
    <Press role="link" onPress={() => void openWebLink(url)} style={[styles.row, styles.watch]}>
      <IconSymbol name="tv.fill" size={20} color="#ffffff" />
      <Txt kind="label" weight="800" color="#ffffff">
        Watch the stream
      </Txt>
      <IconSymbol name="link" size={16} color="#ffffff" />
    </Press>
  );
}

/** The host's way to show a video in the room. */
export function LinkStream({ sessionId }: { sessionId: string }) {
  // The dialog is mounted only while this is true, so reopening it starts with an empty field and
  // no error.
  const [isOpen, setOpen] = useState(false);
  const styles = useThemedStyles(makeStyles);
  return (
    <>
      <Press onPress={() => setOpen(true)} style={[styles.row, styles.link]}>
        <IconSymbol name="link" size={20} color="accent" />
        <Column fill>
          <Txt kind="label" weight="700">
            Link your stream
          </Txt>
          <Txt kind="small" color="textMuted">
            Paste the YouTube URL and the player appears for everyone.
          </Txt>
        </Column>
        <IconSymbol name="chevron.right" size={18} color="accent" />
      </Press>
      {isOpen && <StreamDialog sessionId={sessionId} onClose={() => setOpen(false)} />}
    </>
  );
}

type StreamDialogProps = { sessionId: string; onClose: () => void };

function StreamDialog({ sessionId, onClose }: StreamDialogProps) {
  const [address, setAddress] = useState("");
  // The pending flag makes the dialog busy, and the write itself is keyed to this session.
  const { write, isPending } = useStreamLink(sessionId);
  const [isRefused, setRefused] = useState(false);
  // Runs from both the confirm button and the keyboard's submit key. The disabled flag is set on
  // the dialog's confirmation, so this has to cope with a blank field by itself.
  const attach = () => {
    // What gets sent is the address this returns, not the raw text in the field.
    const url = streamAddress(address);
    // Set on each attempt, so a good address clears an earlier error; typing alone doesn't. Blank
    // text such as three spaces isn't called a refusal, as nothing was really entered.
    setRefused(!url && address.trim() !== "");
    // onClose is handed to the write instead of being called here, so the dialog and the typed
    // address are still there if the write fails.
    if (url) write(url, onClose);
  };
  return (
    <Dialog
      title="Link your stream"
      text="Paste the YouTube watch or live URL. The player, directory card and share image all pick it up."
      confirmLabel="Attach stream"
      disabled={!address.trim()}
      busy={isPending}
      onConfirm={attach}
      onClose={onClose}
    >
      <Field
        autoFocus
        autoCapitalize="none"
        keyboardType="url"
        placeholder="https://www.youtube.com/watch?v=…"
        accessibilityLabel="Address of your stream"
        value={address}
        onChangeText={setAddress}
        hint="It can't be changed afterwards."
        error={isRefused ? "This is no web address." : undefined}
        onSubmitEditing={attach}
      />
    </Dialog>
  );
}

/**
 * Both rows share the touch height and spacing, and the second style adds just the colours and,
 * for the watch link, the centring.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: touchSize,
      padding: space.m,
      borderRadius: radius.m,
    },
    watch: { justifyContent: "center", backgroundColor: "#dc2626" },
    link: { borderWidth: 1, borderColor: theme.accent, backgroundColor: theme.accentTint },
  });
