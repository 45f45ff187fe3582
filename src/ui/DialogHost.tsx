import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStore } from "@/lib/store";
import { closeDialog, type Dialog, type DialogButton, openDialogs } from "./dialogs";
import { useAnnouncement } from "./Outcome";
import { Overlay } from "./Overlay";
import { Press } from "./Press";
import { radius, space, touchSize } from "./scale";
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

function DialogCard({ dialog }: { dialog: Dialog }) {
  const { title, message, list } = dialog;
  const styles = useThemedStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  useAnnouncement(message ? `${title}. ${message}` : title);
  const dismiss = () => {
    closeDialog(dialog);
    dialog.onDismiss?.();
  };
  const press = (button: DialogButton) => {
    closeDialog(dialog);
    button.onPress?.();
  };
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
    <Overlay
      onClose={dismiss}
      placement="centre"
      style={{ ...styles.place, paddingTop: top + space.xl, paddingBottom: bottom + space.xl }}
    >
      <View role="alertdialog" aria-modal aria-label={title} style={styles.card}>
        <ScrollView style={styles.content}>
          <View style={styles.words}>
            <Txt kind="heading" align={list ? "center" : "left"}>
              {title}
            </Txt>
            {!!message && <Txt color="textMuted">{message}</Txt>}
          </View>
          {list && buttons}
        </ScrollView>
        {!list && <View style={styles.buttons}>{buttons}</View>}
      </View>
    </Overlay>
  );
}

const inks = { destructive: "danger", cancel: "textMuted", default: "accent" } as const;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    place: { alignItems: "center", paddingHorizontal: space.xl },
    card: {
      width: "100%",
      maxWidth: 360,
      flexShrink: 1,
      backgroundColor: theme.card,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    content: { flexGrow: 0, flexShrink: 1 },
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
