/*
 * A button that shows the current option and opens an `OptionSheet` to change it. The choice
 * itself belongs to the caller: `value` comes in, `onChange` goes straight to the sheet, and only
 * whether the sheet is open is kept here.
 */
import { useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { IconSymbol } from "./IconSymbol";
import { OptionSheet, type SelectOption } from "./OptionSheet";
import { Press } from "./Press";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type NavSelectProps = {
  options: readonly SelectOption[];
  value: string;
  onChange: (value: string) => void;
  title?: string;
  /**
   * Goes to the outer view, for placing the whole control; the button's own look is fixed.
   */
  style?: StyleProp<ViewStyle>;
};

/** Shows the current choice, and opens the list of all when pressed. */
export function NavSelect({ options, value, onChange, title = "Sections", style }: NavSelectProps) {
  const styles = useThemedStyles(makeStyles);
  // The sheet calls `onClose` after a choice as well as on dismissal, so this one reset covers
  // both.
  const [open, setOpen] = useState(false);
  // A value that matches no option shows the first one, though the sheet then marks none. With no
  // options at all this is undefined, and the button falls back to the title.
  const shown = options.find((option) => option.value === value) ?? options[0];
  return (
    <View style={style}>
      <Press
        dim={0.72}
        label={`${title}: ${shown?.label ?? ""}. Change section`}
        onPress={() => setOpen(true)}
        style={styles.trigger}
      >
        {shown?.icon && <IconSymbol name={shown.icon} size={17} color="accent" />}
        <Txt kind="label" numberOfLines={1} style={styles.label}>
          {shown?.label ?? title}
        </Txt>
        <IconSymbol name="chevron.right" size={16} color="textDim" style={styles.down} />
      </Press>
      {open && (
        <OptionSheet
          title={title}
          options={options}
          value={value}
          onChange={onChange}
          onClose={() => setOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * The right-pointing chevron, turned by 90 degrees, points down.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    trigger: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: 48,
      paddingHorizontal: space.l,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
    label: { flex: 1 },
    down: { transform: [{ rotate: "90deg" }] },
  });
