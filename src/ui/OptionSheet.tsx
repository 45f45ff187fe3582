/*
 * Shows a titled panel over the screen with a scrolling list of options, and reports the one
 * pressed. The sheet finds the current choice and draws the rows down to a little past it; once
 * that row has been laid out, it reports its position and the sheet scrolls there without
 * animation. Pressing a row hands over its value and then closes the sheet.
 */
import { useRef } from "react";
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from "react-native";
import { CloseButton } from "./CloseButton";
import type { IconName } from "./glyphs";
import { IconSymbol } from "./IconSymbol";
import { Overlay } from "./Overlay";
import { Press } from "./Press";
import { Column, Row } from "./Row";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";
import { useFirstRows } from "./useFirstRows";

/**
 * `value` is also the row's React key, so it must be unique within one list. The type parameter
 * lets `onChange` give back the caller's own union of values instead of a plain string.
 */
export type SelectOption<T extends string | number = string> = {
  value: T;
  label: string;
  description?: string;
  icon?: IconName;
};

type OptionSheetProps<T extends string | number> = {
  title: string;
  options: readonly SelectOption<T>[];
  /**
   * With null or undefined, no row is marked and the list stays at its top.
   */
  value: T | null | undefined;
  onChange: (value: T) => void;
  /** Also called after a choice. */
  onClose: () => void;
};

/** The list for every choice of one out of many. Opens with the current choice in view. */
export function OptionSheet<T extends string | number>(props: OptionSheetProps<T>) {
  const { title, options, value, onChange, onClose } = props;
  const styles = useThemedStyles(makeStyles);
  // Needed only to scroll to the chosen row.
  const list = useRef<ScrollViewInstance>(null);
  // Down to those around the choice, which must be in view from the start.
  const chosen = options.findIndex((option) => option.value === value);
  // A choice at index 30 asks for 50 rows, which leaves some below it to scroll to. Without a
  // match `chosen` is -1, and the count is 19.
  const drawn = useFirstRows(options, chosen + 20);
  return (
    <Overlay onClose={onClose} dim={0.68} motion="fade" placement="centre" style={styles.place}>
      <View style={styles.panel}>
        <Row style={styles.head}>
          <Txt kind="heading" style={styles.title} role="heading">
            {title}
          </Txt>
          <CloseButton onPress={onClose} />
        </Row>
        <ScrollView ref={list} keyboardShouldPersistTaps="handled" style={styles.list}>
          {drawn.map((option) => (
            <OptionRow
              key={option.value}
              option={option}
              selected={option.value === value}
              onPress={() => {
                // Called for the current choice too, so `onChange` may get the value it already
                // has.
                onChange(option.value);
                // The sheet doesn't hide itself: the caller must stop rendering it here.
                onClose();
              }}
              onPlace={(y) => list.current?.scrollTo({ y: y - 2 * rowHeight, animated: false })}
            />
          ))}
          {!options.length && (
            <Txt color="textMuted" align="center" style={styles.none}>
              No options available.
            </Txt>
          )}
        </ScrollView>
      </View>
    </Overlay>
  );
}

type OptionRowProps = {
  /**
   * The wide value type is enough, as the row never hands the value back: the closure in
   * `OptionSheet` does that with the exact type.
   */
  option: SelectOption<string | number>;
  selected: boolean;
  onPress: () => void;
  /** Tells where the selected row lies. */
  onPlace: (y: number) => void;
};

/**
 * Only the selected row listens for its layout, so a single row decides where the list scrolls.
 * The `y` it passes on is measured within the scrolled content and can go into `scrollTo` as it
 * is, less the space to leave above.
 */
function OptionRow({ option, selected, onPress, onPlace }: OptionRowProps) {
  const styles = useThemedStyles(makeStyles);
  const { label, description, icon } = option;
  return (
    <Press
      label={description ? `${label}. ${description}` : label}
      selected={selected}
      onPress={onPress}
      onLayout={selected ? ({ nativeEvent }) => onPlace(nativeEvent.layout.y) : undefined}
      style={[styles.option, selected && styles.selected]}
    >
      {icon && <IconSymbol name={icon} size={17} color={selected ? "accent" : "textDim"} />}
      <Column fill>
        <Txt kind="label" color={selected ? "accent" : "text"} numberOfLines={2}>
          {label}
        </Txt>
        {description && (
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {description}
          </Txt>
        )}
      </Column>
      {selected && <IconSymbol name="checkmark" size={17} color="accent" />}
    </Press>
  );
}

/**
 * Both the least height of a row and the measure for scrolling: a chosen row at y = 540 scrolls
 * the list to 432, which leaves two plain rows in sight above it. Rows with a description may be
 * taller, so then it is a little less than two.
 */
const rowHeight = 54;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    place: { alignItems: "center", paddingHorizontal: space.l },
    panel: {
      width: "100%",
      maxWidth: 520,
      maxHeight: "76%",
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
      overflow: "hidden",
    },
    head: { paddingLeft: space.l, paddingRight: space.s, paddingVertical: space.s },
    title: { flex: 1 },
    list: { maxHeight: 480, flexShrink: 1 },
    option: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: rowHeight,
      paddingHorizontal: space.l,
      paddingVertical: space.s,
    },
    selected: { backgroundColor: theme.accentTint },
    none: { padding: space.l },
  });
