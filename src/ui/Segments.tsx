import { type TextStyle, useWindowDimensions, View, type ViewStyle } from "react-native";
import { type Color, markOf } from "./colors";
import { Press } from "./Press";
import { Rail } from "./Rail";
import { radius, space, touchSize } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Given, Theme } from "./themes";
import { useChosenInView } from "./useChosenInView";

export type SegmentOption<T extends string> = {
  value: T;
  label: string;
  accessibilityLabel?: string;
  /** Fills a pill or underlines a label while it is chosen, in place of the accent. With the look "fill" it frames it. */
  color?: Given;
};

type SegmentsProps<T extends string> = {
  options: readonly SegmentOption<T>[];
  value: T;
  onChange: (value: T) => void;
  disabled?: boolean;
  /** The chosen one was pressed again. */
  onAgain?: () => void;
  look?: "fill" | "accent" | "underline" | "pills";
  /** Each as wide as its label, for rows that hold other things as well. */
  fit?: boolean;
  /** For more than fit side by side. */
  scroll?: boolean;
  /** For long words, which large letters would break: they scroll then. */
  longWords?: boolean;
};

/** A few views of the same thing, of which one is shown. */
export function Segments<T extends string>(props: SegmentsProps<T>) {
  const { options, value, onChange, onAgain, look = "fill", disabled, longWords } = props;
  const { fontScale } = useWindowDimensions();
  const scroll = props.scroll || (longWords && fontScale > 1.15);
  const { fit = scroll } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeLooks)[look];
  const { rail, place } = useChosenInView(value);
  const canWrap = options.some(({ label }) => isSeveralWords(label));
  const row = (
    <View role="tablist" style={[styles.row, disabled && { opacity: 0.5 }]}>
      {options.map((option) => {
        const active = option.value === value;
        const color = option.color ?? theme.accent;
        const framed =
          look === "fill" && option.color ? markOf(theme, option.color).ink : undefined;
        return (
          <Press
            key={option.value}
            role="tab"
            label={option.accessibilityLabel ?? option.label}
            selected={active}
            disabled={disabled}
            dim={0.75}
            hitSlop={{ top: 4, bottom: 4 }}
            onPress={() => (active ? onAgain?.() : onChange(option.value))}
            onLayout={place(option.value)}
            style={[
              segment,
              styles.segment,
              !fit && share,
              !fit && canWrap && !isSeveralWords(option.label) && { flexShrink: 0 },
              active && styles.chosen,
              active && look === "pills" && { borderColor: color, backgroundColor: color },
              active && look === "underline" && { borderBottomColor: color },
              active && framed && { borderColor: framed },
            ]}
          >
            <Txt
              kind="small"
              weight={active ? styles.weight : "700"}
              align="center"
              numberOfLines={2}
              color={active ? (framed ?? styles.ink) : styles.idle}
              style={active && styles.label}
            >
              {option.label}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
  return scroll ? (
    <Rail ref={rail} contentContainerStyle={{ flexGrow: 1 }}>
      {row}
    </Rail>
  ) : (
    row
  );
}

const segment: ViewStyle = {
  alignItems: "center",
  justifyContent: "center",
  paddingHorizontal: space.m,
  paddingVertical: space.xxs,
};
const isSeveralWords = (label: string) => label.trim().includes(" ");
/**
 * Long labels get more of the row than short ones: at large text sizes, equal widths would break words. Where some labels
 * can take two lines, those of one word keep their width.
 */
const share: ViewStyle = {
  flexGrow: 1,
  flexShrink: 1,
  flexBasis: "auto",
  paddingHorizontal: space.xs,
};

type Look = {
  row: ViewStyle;
  segment: ViewStyle;
  chosen?: ViewStyle;
  ink: Color;
  /** Text colour of the others. */
  idle: Color;
  weight: TextStyle["fontWeight"];
  label?: TextStyle;
};

const makeLooks = (theme: Theme): Record<NonNullable<SegmentsProps<string>["look"]>, Look> => {
  const onTrack = {
    row: {
      flexDirection: "row",
      padding: space.xxs + 1,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    segment: {
      minHeight: 36,
      borderRadius: radius.s + 1,
      borderWidth: 1,
      borderColor: "transparent",
    },
    weight: "700",
    idle: "textDim",
  } as const;
  return {
    fill: {
      ...onTrack,
      chosen: {
        backgroundColor: theme.card,
        borderColor: theme.borderStrong,
        boxShadow: "0 1px 3px rgba(0,0,0,0.25)",
      },
      ink: "text",
    },
    accent: { ...onTrack, chosen: { backgroundColor: theme.accent }, ink: "textOnAccent" },
    underline: {
      row: {
        flexDirection: "row",
        flexGrow: 1,
        borderBottomWidth: 1,
        borderBottomColor: theme.border,
      },
      segment: { minHeight: touchSize, borderBottomWidth: 2, borderBottomColor: "transparent" },
      chosen: { borderBottomColor: theme.accent },
      ink: "text",
      idle: "textMuted",
      weight: "900",
    },
    pills: {
      row: { flexDirection: "row", gap: space.xs + 2 },
      segment: {
        minWidth: 36,
        minHeight: 36,
        paddingHorizontal: space.s,
        borderRadius: radius.full,
        borderWidth: 1,
        borderColor: theme.border,
      },
      ink: "#ffffff",
      idle: "textDim",
      weight: "800",
      // The accent can be almost as bright as the white label.
      label: {
        textShadowColor: "rgba(0,0,0,0.65)",
        textShadowOffset: { width: 0, height: 0 },
        textShadowRadius: 3,
      },
    },
  };
};
