/*
 * Draws a card for each entry in the `openDialogs` store, later entries over earlier ones. A card
 * holds no state: its buttons and its dismissal take the entry out through `closeDialog`, then run
 * the callback that came with it. With `list` the buttons become full rows in the scrolling
 * content, otherwise they stand in a footer below it.
 */
import { StyleSheet, View } from "react-native";
import { useStore } from "@/lib/store";
import { DialogFrame } from "./DialogFrame";
import { closeDialog, type DialogButton, type OpenDialog, openDialogs } from "./dialogs";
import { useAnnouncement } from "./Outcome";
import { Press } from "./Press";
import { space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

/** Renders the notices, questions and menus of the whole app. Mounted once, at the root. */
export function DialogHost() {
  const dialogs = useStore(openDialogs);
  return dialogs.map((dialog, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: dialogs are stacked and close from the top
    <DialogCard key={index} dialog={dialog} />
  ));
}

function DialogCard({ dialog }: { dialog: OpenDialog }) {
  const { title, message, list } = dialog;
  const styles = useThemedStyles(makeStyles);
  // Both parts are spoken as one sentence pair, such as "Title. Message"; without a message it is
  // the title alone.
  useAnnouncement(message ? `${title}. ${message}` : title);
  // For the back key and a tap beside the card. Closing comes before the callback, so a dialog
  // opened by `onDismiss` is added after this one was told to go.
  const dismiss = () => {
    closeDialog(dialog);
    dialog.onDismiss?.();
  };
  // The same order as in `dismiss`, but `onDismiss` isn't called: a "cancel" button that needs an
  // effect must bring its own `onPress`.
  const press = (button: DialogButton) => {
    closeDialog(dialog);
    button.onPress?.();
  };
  // The text is the key, so two buttons of one dialog must not share the same text.
  const buttons = dialog.buttons.map((button) => (
    <Press
      key={button.text}
      onPress={() => press(button)}
      style={list ? styles.choice : styles.button}
    >
      <Txt kind="label" weight="700" align="center" color={inks[button.style ?? "default"]}>
        {button.text}
      </Txt>
    </Press>
  ));
  return (
    <DialogFrame
      isAlert
      title={title}
      onClose={dismiss}
      footer={!list && <View style={styles.buttons}>{buttons}</View>}
    >
      <View style={styles.words}>
        <Txt kind="heading" align={list ? "center" : "left"}>
          {title}
        </Txt>
        {!!message && <Txt color="textMuted">{message}</Txt>}
      </View>
      {list && buttons}
    </DialogFrame>
  );
}

/**
 * Text colours by button style; a button without a style takes `default`.
 */
const inks = { destructive: "danger", cancel: "textMuted", default: "accent" } as const;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    words: { padding: space.l, gap: space.s },
    buttons: {
      flexDirection: "row",
      flexWrap: "wrap",
      justifyContent: "flex-end",
      paddingHorizontal: space.s,
      paddingBottom: space.s,
    },
    button: { minHeight: touchSize, justifyContent: "center", paddingHorizontal: space.m },
    choice: {
      minHeight: 50,
      paddingHorizontal: space.l,
      paddingVertical: space.s,
      alignItems: "center",
      justifyContent: "center",
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
  });
