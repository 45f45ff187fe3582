/*
 * Shows the current choice on a card and, when pressed, opens a sheet with the options. The card
 * holds only whether the sheet is open: the chosen value belongs to the caller, who hears of
 * another one through `onChange` and hands it back as `value`.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import type { Color } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { OptionSheet, type SelectOption } from "@/ui/OptionSheet";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type GoalPickerProps<T extends string | number> = {
  label: string;
  /** Above the list of options. */
  title: string;
  options: readonly SelectOption<T>[];
  value: T | undefined;
  onChange: (value: T) => void;
  /** How far the player is with this choice. */
  note?: { text: string; color: Color };
};

/** One half of a goal in large letters. Opens the list of all choices. */
export function GoalPicker<T extends string | number>(props: GoalPickerProps<T>) {
  const { label, title, options, value, onChange, note } = props;
  // `onChange` alone leaves this true: the sheet goes away when it calls `onClose`.
  const [isOpen, setOpen] = useState(false);
  // A value that is undefined or not among the options shows a dash, so the card still has a text
  // when there is nothing to choose.
  const shown = options.find((option) => option.value === value)?.label ?? "—";
  return (
    <>
      <Card
        small
        padded={false}
        expanded={isOpen}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Txt kind="eyebrow" color="textDim">
          {label}
        </Txt>
        <Row gap="s" wrap>
          <Txt kind="title">{shown}</Txt>
          {note && <Pill color={note.color}>{note.text}</Pill>}
        </Row>
        <IconSymbol name="chevron.down" size={20} color="textDim" style={styles.chevron} />
      </Card>
      {isOpen && (
        <OptionSheet
          title={title}
          options={options}
          value={value}
          onChange={onChange}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

/**
 * The card's own padding is off, so the button brings its own. The chevron is placed absolutely
 * and takes no room from the texts.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  chevron: { position: "absolute", right: space.s, top: space.s },
});
