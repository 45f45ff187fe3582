import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { describeError, errorText, isNetworkFailure } from "@/lib/errors";
import { Button } from "./Button";
import { type Color, markOf, thin } from "./colors";
import type { IconName } from "./glyphs";
import { IconButton } from "./IconButton";
import { IconSymbol } from "./IconSymbol";
import { Outcome } from "./Outcome";
import { Press } from "./Press";
import { radius, space } from "./scale";
import { spoken } from "./spoken";
import { Txt, type TxtProps } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

/** The first load of a screen or a block, in the middle of the free room. */
export function LoadingState({ label, fill }: { label?: string; fill?: boolean }) {
  const { theme } = useTheme();
  return (
    <View
      {...spoken(label || "Loading")}
      role="progressbar"
      aria-busy
      style={[styles.state, styles.grow, fill && styles.fill]}
    >
      <ActivityIndicator color={theme.spinner} size="large" />
      {label && (
        <Txt kind="small" color="textMuted">
          {label}
        </Txt>
      )}
    </View>
  );
}

type EmptyStateProps = {
  title: string;
  body?: string;
  icon?: IconName;
  /** Of the icon, which is grey otherwise. */
  color?: Color;
  /** A character in place of an icon. */
  glyph?: string;
  actionLabel?: string;
  /** For the action that fills the page: it stands out. */
  actionIcon?: IconName;
  onAction?: () => void;
  fill?: boolean;
};

export function EmptyState(props: EmptyStateProps) {
  const { title, body, icon, color, glyph, actionLabel, actionIcon, onAction, fill } = props;
  const { theme } = useTheme();
  const { ink, tint } = color
    ? markOf(theme, color)
    : { ink: theme.textMuted, tint: theme.surfaceMuted };
  return (
    <View style={[styles.state, fill && styles.fill]}>
      {icon && (
        <View style={[styles.badge, { backgroundColor: tint }]}>
          <IconSymbol name={icon} size={22} color={ink} />
        </View>
      )}
      {glyph && <Txt kind="display">{glyph}</Txt>}
      <Txt kind="heading" align="center">
        {title}
      </Txt>
      {body && (
        <Txt kind="small" color="textMuted" align="center" style={styles.body}>
          {body}
        </Txt>
      )}
      {actionLabel && (
        <Button
          label={actionLabel}
          icon={actionIcon}
          onPress={onAction}
          small={!actionIcon}
          variant={actionIcon ? "primary" : "quiet"}
        />
      )}
    </View>
  );
}

type ErrorStateProps = {
  error: unknown;
  /** For errors without a message of their own. */
  fallback: string;
  onRetry?: () => void;
  busy?: boolean;
  fill?: boolean;
};

export function ErrorState({ error, fallback, fill, ...retry }: ErrorStateProps) {
  const text = errorText(error, fallback);
  return (
    <Outcome isError stay spoken={text} style={[styles.state, fill && styles.fill]}>
      <Txt color="danger" align="center">
        {text}
      </Txt>
      <Retry {...retry} />
    </Outcome>
  );
}

type ExplainedErrorProps = Pick<ErrorStateProps, "error" | "onRetry" | "busy"> & { title?: string };

/** An error with a title and an icon, which tell a lost connection from a fault of the service. */
export function ExplainedError({ error, title, ...retry }: ExplainedErrorProps) {
  const { theme } = useTheme();
  const isOffline = isNetworkFailure(error);
  const heading = title || (isOffline ? "You appear to be offline" : "Couldn’t load this");
  const body = isOffline ? "Check your connection and try again." : describeError(error);
  return (
    <Outcome isError stay spoken={`${heading}. ${body}`} style={styles.state}>
      <View style={[styles.badge, { backgroundColor: theme.dangerBg }]}>
        <IconSymbol
          name={isOffline ? "wifi.slash" : "exclamationmark.circle"}
          size={22}
          color="danger"
        />
      </View>
      <Txt kind="heading" align="center">
        {heading}
      </Txt>
      <Txt kind="small" color="textMuted" align="center">
        {body}
      </Txt>
      <Retry {...retry} />
    </Outcome>
  );
}

const Retry = ({ onRetry, busy }: Pick<ErrorStateProps, "onRetry" | "busy">) =>
  onRetry && <Button label="Try again" onPress={onRetry} busy={busy} small variant="secondary" />;

type ErrorLineProps = Omit<ErrorStateProps, "fill">;

/** An error in one line, for places that have other things to show. */
export function ErrorLine({ error, fallback, ...retry }: ErrorLineProps) {
  const text = errorText(error, fallback);
  return (
    // A read can fail in the background, while the user is looking at another part of the page.
    <Outcome isError stay={!!retry.onRetry} spoken={text} style={styles.line}>
      <Txt kind="small" color="danger" style={styles.words}>
        {text}
      </Txt>
      <Retry {...retry} />
    </Outcome>
  );
}

type NoticeProps = {
  tone?: keyof typeof noticeInks;
  title?: string;
  text: ReactNode;
  align?: TxtProps["align"];
  action?: ReactNode;
  /** What it tells isn't over yet. */
  busy?: boolean;
  /** Doesn't scroll to it: nobody's press has caused it. */
  stay?: boolean;
  /** Called by a cross, and by a press anywhere on a plain text. */
  onDismiss?: () => void;
  /** Says what the cross does, where there are others. */
  dismissLabel?: string;
};

/** A line or two in a coloured box, such as what went wrong in a form or what has been done. */
export function Notice(props: NoticeProps) {
  const { tone = "error", title, text, align, action, busy, stay, onDismiss } = props;
  const { dismissLabel = "Dismiss" } = props;
  const { theme } = useTheme();
  const box = useThemedStyles(makeBoxes);
  const isRemark = tone === "info" && !busy && !onDismiss;
  const color = tone === "info" && !isRemark ? "text" : noticeInks[tone];
  const words = (
    <>
      {title && (
        <Txt kind="label" color={color}>
          {title}
        </Txt>
      )}
      <Txt
        // What is there to be copied. Phones heed it on the outermost text only, and browsers take `false` as a ban.
        selectable={typeof text !== "string" || undefined}
        kind="small"
        color={color}
        align={align}
      >
        {text}
      </Txt>
      {action}
    </>
  );
  const style = [box.box, box[tone]];
  if (isRemark) return <View style={style}>{words}</View>;
  const sentence = [title, text].filter((part) => typeof part === "string").join(". ");
  return (
    <Outcome isError={tone === "error"} stay={stay} spoken={sentence} style={style}>
      {busy || onDismiss ? (
        <Press
          role="none"
          accessible={false}
          // A stray touch mustn't lose what is there to be copied.
          onPress={typeof text === "string" ? onDismiss : undefined}
          style={styles.line}
        >
          {busy && <ActivityIndicator size="small" color={theme.spinner} />}
          <View style={[styles.words, styles.parts]}>{words}</View>
          {onDismiss && (
            <IconButton
              icon="xmark"
              label={dismissLabel}
              size={18}
              box={24}
              color={color}
              onPress={onDismiss}
            />
          )}
        </Press>
      ) : (
        words
      )}
    </Outcome>
  );
}

const noticeInks = {
  error: "danger",
  success: "success",
  warning: "amber",
  info: "textMuted",
} as const;

const styles = StyleSheet.create({
  state: { alignItems: "center", justifyContent: "center", gap: space.m, padding: space.xl },
  fill: { flex: 1 },
  grow: { flexGrow: 1 },
  body: { maxWidth: 320 },
  badge: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
  },
  line: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1 },
  parts: { gap: space.xs },
});

function makeBoxes(theme: Theme) {
  const amber = markOf(theme, "amber");
  return StyleSheet.create({
    box: { padding: space.m, gap: space.xs, borderRadius: radius.m, borderWidth: 1 },
    error: { backgroundColor: theme.dangerBg, borderColor: theme.dangerBorder },
    success: { backgroundColor: theme.accentTint, borderColor: theme.border },
    warning: { backgroundColor: amber.tint, borderColor: thin(amber.ink, 0.4) },
    info: { backgroundColor: theme.surfaceMuted, borderColor: theme.border },
  });
}
