/*
 * Draws a form field that shows the label of the chosen option and opens a sheet with all options
 * when pressed. The choice belongs to the parent, which gets it through `onChange` and passes it
 * back as `value`; the only state here is whether the sheet is open. The sheet is mounted just for
 * that time, and goes when it calls `onClose`.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { FieldFrame, type FieldFrameProps, fieldBox } from "./FieldFrame";
import { IconSymbol } from "./IconSymbol";
import { OptionSheet, type SelectOption } from "./OptionSheet";
import { Press } from "./Press";
import { space } from "./scale";
import { Txt } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";

type SelectProps<T extends string | number> = FieldFrameProps & {
  options: readonly SelectOption<T>[];
  value: T | null | undefined;
  onChange: (value: T) => void;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  disabled?: boolean;
};

/** A form's choice of one out of many. For the sections of a page there is `NavSelect`. */
export function Select<T extends string | number>(props: SelectProps<T>) {
  // `label` is taken out of the frame's props because it is also read out with the choice and is
  // the title of the sheet. `frame` keeps the others, among them the `error` that recolours the
  // border.
  const { label, options, value, onChange, placeholder = "Select…", disabled, ...frame } = props;
  const styles = useThemedStyles(makeStyles);
  const [isOpen, setOpen] = useState(false);
  // Null, undefined or a value that no option has finds nothing, and the placeholder shows dimmed.
  // With the label "Key" and no choice, "Key: Select…" is read out.
  const chosen = options.find((option) => option.value === value);
  const shown = chosen?.label ?? placeholder;
  return (
    <FieldFrame label={label} {...frame}>
      <Press
        label={label ? `${label}: ${shown}` : shown}
        expanded={isOpen}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={[styles.box, !!frame.error && styles.wrong, disabled && styles.off]}
      >
        <Txt color={chosen ? "text" : "textDim"} numberOfLines={1} style={styles.text}>
          {shown}
        </Txt>
        <IconSymbol name="chevron.down" size={20} color="textDim" />
      </Press>
      {isOpen && (
        <OptionSheet
          title={label ?? placeholder}
          options={options}
          value={value}
          onChange={onChange}
          onClose={() => setOpen(false)}
        />
      )}
    </FieldFrame>
  );
}

/**
 * `wrong` comes after `box` in the style list, so its border colour wins.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: { ...fieldBox(theme), flexDirection: "row", alignItems: "center", gap: space.s },
    text: { flex: 1 },
    wrong: { borderColor: theme.danger },
    off: { opacity: 0.5 },
  });
