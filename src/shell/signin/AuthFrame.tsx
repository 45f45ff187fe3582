/*
 * Gives the sign-in screens their common look and their building blocks. `AuthLayout` is the stack
 * that they are shown in, and each screen wraps its content in `AuthFrame`, which puts it on a
 * panel over the backdrop. The screens keep their own form state: the pieces here take values and
 * handlers as props and hold nothing themselves. Links between the screens go through `openAuth`,
 * which returns to the login screen and opens any other path.
 */
import { Stack } from "expo-router";
import { StatusBar } from "expo-status-bar";
import type { ReactNode, RefObject } from "react";
import { ScrollView, StyleSheet, type TextInputInstance, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardLift } from "@/lib/keyboard";
import { Button } from "@/ui/Button";
import { thin } from "@/ui/colors";
import { Field, type FieldProps } from "@/ui/Field";
import { useIsInFront } from "@/ui/InFront";
import { PumpTavoroLogo } from "@/ui/Logo";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { OnDarkGround, useTheme, useThemedStyles } from "@/ui/theme";
import { brand, type Theme } from "@/ui/themes";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { links } from "../links";
import { openPath, returnTo } from "../openPath";
import { PumpAuthBackdrop } from "./PumpAuthBackdrop";

export function AuthLayout() {
  // Read above `OnDarkGround`, which this component itself renders, so `theme.bg` is the
  // surrounding theme's colour and not one that `OnDarkGround` may give to its children.
  const { theme } = useTheme();
  return (
    <OnDarkGround>
      {useIsInFront() && <StatusBar style="light" />}
      <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: theme.bg } }} />
    </OnDarkGround>
  );
}

/** The panel in front of the backdrop that all sign-in screens share. */
export function AuthFrame({ children }: { children: ReactNode }) {
  const styles = useThemedStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  // The margin shortens the scroll view from below, so the panel is centred in the space that is
  // left above the keyboard and can be scrolled there.
  const { marginBottom } = keyboardLift(useKeyboardHeight(), 0, 0);
  // With "handled", a tap on a button or link counts at once while the keyboard is open; otherwise
  // the first tap would just close it. The two paddings replace the `padding` of `middle` at the
  // top and bottom: an inset of 24 gives 24 + `space.l`.
  return (
    <View style={styles.page}>
      <PumpAuthBackdrop />
      <ScrollView
        style={{ marginBottom }}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.middle,
          { paddingTop: top + space.l, paddingBottom: bottom + space.l },
        ]}
      >
        <View style={styles.panel}>
          <View style={styles.logo}>
            <PumpTavoroLogo size={56} />
          </View>
          {children}
        </View>
      </ScrollView>
    </View>
  );
}

export function AuthHeading({ title, text }: { title?: string; text: string }) {
  return (
    <View style={{ gap: space.s }}>
      {title && (
        <Txt kind="title" align="center" role="heading" color="text">
          {title}
        </Txt>
      )}
      <Txt kind="label" weight="400" align="center" color="textMuted">
        {text}
      </Txt>
    </View>
  );
}

/**
 * Without a message it adds no child to the panel, so the panel's `gap` leaves no hole where the
 * error would be.
 */
export function AuthError({ message }: { message?: string }) {
  return message ? <Notice text={message} align="center" /> : null;
}

type AuthFieldProps = FieldProps & {
  /** The field that the keyboard's "next" key moves to. */
  next?: RefObject<TextInputInstance | null>;
  /** For the last field's "go" key. */
  onSubmit?: () => void;
};

/**
 * `next` decides what the return key does: with it, the focus moves on and the keyboard stays
 * open, and `onSubmit` is ignored; without it, the key submits and closes the keyboard. As `rest`
 * is spread after the defaults, a caller can override them, but not `style`, which comes last.
 */
export function AuthField({ next, onSubmit, ...rest }: AuthFieldProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Field
      // Otherwise the keyboard begins with a capital letter, also in a password.
      autoCapitalize="none"
      returnKeyType={next ? "next" : "go"}
      submitBehavior={next ? "submit" : "blurAndSubmit"}
      // Only the browser heeds this: a wrong password can be corrected at once.
      blurOnSubmit={false}
      onSubmitEditing={next ? () => next.current?.focus() : onSubmit}
      {...rest}
      style={styles.field}
    />
  );
}

type SubmitProps = {
  label: string;
  busyLabel: string;
  busy: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * `busy` changes the label and blocks the button, `disabled` just blocks it. The keyboard's "go"
 * key calls the form's handler without passing this button, so a condition that must hold for both
 * belongs in the handler too.
 */
export function AuthSubmit({ label, busyLabel, busy, disabled, onPress }: SubmitProps) {
  return (
    <Button block label={busy ? busyLabel : label} disabled={busy || disabled} onPress={onPress} />
  );
}

/** The login screen stays mounted below the others, so going back to it keeps what was typed. */
export const openAuth = (path: string) =>
  path === links.login() ? returnTo(path) : openPath(path);

/** "No account? Register" */
export function AuthFooter({ text, label, to }: { text?: string; label: string; to: string }) {
  return (
    <Row justify="center" wrap>
      {text && (
        <Txt kind="label" weight="400" color="textMuted">
          {text}
        </Txt>
      )}
      <Press role="link" hitSlop={12} onPress={() => openAuth(to)}>
        <Txt kind="label" weight="700" color="accent">
          {label}
        </Txt>
      </Press>
    </Row>
  );
}

/**
 * `middle` grows but has no fixed height: a short panel is centred, and one taller than the screen
 * scrolls. The panel fills a narrow phone up to the padding and stops at 440 on a wide window.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.bg },
    middle: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: space.l },
    // The same in every theme, like the backdrop.
    panel: {
      width: "100%",
      maxWidth: 440,
      gap: space.l,
      padding: space.xl,
      borderRadius: radius.xl,
      borderWidth: 1,
      borderColor: thin(brand.phoenix, 0.18),
      backgroundColor: "rgba(6,12,9,0.72)",
      boxShadow: `0 0 28px ${thin(brand.phoenix, 0.14)}`,
    },
    logo: { alignItems: "center" },
    field: { backgroundColor: "rgba(5,10,8,0.6)" },
  });
