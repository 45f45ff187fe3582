import { useState } from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { IconName } from "./glyphs";
import { IconButton } from "./IconButton";
import { IconSymbol } from "./IconSymbol";
import { Overlay } from "./Overlay";
import { Press } from "./Press";
import { Column, Row } from "./Row";
import { radius, space } from "./scale";
import { Txt } from "./Txt";
import { useTheme, useThemedStyles } from "./theme";
import type { Theme } from "./themes";

export type SelectOption = {
  value: string;
  label: string;
  description?: string;
  icon?: IconName;
};

type NavSelectProps = {
  options: readonly SelectOption[];
  value: string;
  onChange: (value: string) => void;
  title?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows the current choice, and opens the list of all when pressed. */
export function NavSelect({ options, value, onChange, title = "Sections", style }: NavSelectProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const [open, setOpen] = useState(false);
  const shown = options.find((option) => option.value === value) ?? options[0];
  return (
    <View style={style}>
      <Press
        dim={0.72}
        label={`${title}: ${shown?.label ?? ""}. Change section`}
        onPress={() => setOpen(true)}
        style={styles.trigger}
      >
        {shown?.icon && <IconSymbol name={shown.icon} size={17} color={theme.accent} />}
        <Txt kind="label" numberOfLines={1} style={styles.label}>
          {shown?.label ?? title}
        </Txt>
        <IconSymbol name="chevron.right" size={16} color={theme.textDim} style={styles.down} />
      </Press>
      {open && (
        <OptionSheet
          title={title}
          options={options}
          value={value}
          onClose={() => setOpen(false)}
          onPick={(picked) => {
            onChange(picked);
            setOpen(false);
          }}
        />
      )}
    </View>
  );
}

type OptionSheetProps = {
  title: string;
  options: readonly SelectOption[];
  value: string;
  onPick: (value: string) => void;
  onClose: () => void;
};

/** The list for every choice of one out of many. */
export function OptionSheet({ title, options, value, onPick, onClose }: OptionSheetProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Overlay onClose={onClose} dim={0.68} motion="fade" placement="centre" style={styles.place}>
      <View style={styles.panel}>
        <Row style={styles.head}>
          <Txt kind="heading" style={styles.label} role="heading">
            {title}
          </Txt>
          <IconButton icon="xmark" label="Close" size={18} box={32} hitSlop={8} onPress={onClose} />
        </Row>
        <ScrollView style={styles.list}>
          {options.map((option) => (
            <OptionRow
              key={option.value}
              option={option}
              selected={option.value === value}
              onPress={() => onPick(option.value)}
            />
          ))}
        </ScrollView>
      </View>
    </Overlay>
  );
}

type OptionRowProps = { option: SelectOption; selected: boolean; onPress: () => void };

function OptionRow({ option, selected, onPress }: OptionRowProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { label, description, icon } = option;
  return (
    <Press
      label={description ? `${label}. ${description}` : label}
      selected={selected}
      onPress={onPress}
      style={[styles.option, selected && styles.selected]}
    >
      {icon && <IconSymbol name={icon} size={17} color={selected ? theme.accent : theme.textDim} />}
      <Column fill>
        <Txt kind="label" color={selected ? "accent" : "text"} numberOfLines={1}>
          {label}
        </Txt>
        {description && (
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {description}
          </Txt>
        )}
      </Column>
      {selected && <IconSymbol name="checkmark" size={17} color={theme.accent} />}
    </Press>
  );
}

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
    place: { alignItems: "center", paddingHorizontal: 18 },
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
    list: { maxHeight: 480, flexShrink: 1 },
    option: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: 54,
      paddingHorizontal: space.l,
      paddingVertical: space.s,
    },
    selected: { backgroundColor: theme.accentTint },
  });
