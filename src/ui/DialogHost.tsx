import { StyleSheet, View } from "react-native";
import { useStore } from "@/lib/store";
import { closeDialog, type Dialog, type DialogButton, openDialogs } from "./dialogs";
import { Overlay } from "./Overlay";
import { Press } from "./Press";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

/** Draws the notices, questions and menus of the whole app; stands once, at the root. */
export function DialogHost() {
  const dialogs = useStore(openDialogs);
  return dialogs.map((dialog, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they only ever leave from the pile
    <DialogCard key={index} dialog={dialog} />
  ));
}

function DialogCard({ dialog }: { dialog: Dialog }) {
  const styles = useThemedStyles(makeStyles);
  const dismiss = () => {
    closeDialog(dialog);
    dialog.onDismiss?.();
  };
  const press = (button: DialogButton) => {
    closeDialog(dialog);
    button.onPress?.();
  };
  return (
    <Overlay onClose={dismiss} placement="centre" style={styles.place}>
      <View role="alertdialog" aria-modal aria-label={dialog.title} style={styles.card}>
        <View style={styles.words}>
          <Txt kind="heading" align={dialog.list ? "center" : "left"}>
            {dialog.title}
          </Txt>
          {!!dialog.message && <Txt color="textMuted">{dialog.message}</Txt>}
        </View>
        <View style={dialog.list ? styles.list : styles.buttons}>
          {dialog.buttons.map((button) => (
            <Press
              key={button.text}
              onPress={() => press(button)}
              style={dialog.list ? styles.choice : styles.button}
            >
              <Txt
                kind="label"
                weight="700"
                color={
                  button.style === "destructive"
                    ? "danger"
                    : button.style === "cancel"
                      ? "textMuted"
                      : "accent"
                }
              >
                {button.text}
              </Txt>
            </Press>
          ))}
        </View>
      </View>
    </Overlay>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    place: { alignItems: "center", padding: space.xl },
    card: {
      width: "100%",
      maxWidth: 360,
      backgroundColor: theme.card,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    words: { padding: space.l, gap: space.s },
    buttons: {
      flexDirection: "row",
      flexWrap: "wrap",
      justifyContent: "flex-end",
      paddingHorizontal: space.s,
      paddingBottom: space.s,
    },
    button: { minHeight: touchSize, justifyContent: "center", paddingHorizontal: space.m },
    list: {},
    choice: {
      minHeight: 50,
      alignItems: "center",
      justifyContent: "center",
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
  });
