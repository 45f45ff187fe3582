/*
 * Shows one weekday as a card with a coloured head and, while it is open, a DayEditor below. The
 * head is derived from the day on each render, and a day of null is shown as rest with a fainter
 * border. Whether the card is open is decided outside: a press only reports the wish through
 * onToggle, and edits pass through change.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { sessionMeta, WEEKDAY_LONG } from "@/kit/plan/vocabulary";
import { markOf, thin } from "@/ui/colors";
import { Dot } from "@/ui/Dot";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { DayEditor } from "./DayEditor";
import { DAY_MODES } from "./options";
import type { SetupDay } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";

type DayCardProps = {
  weekday: number;
  /** None for a rest day. */
  day: SetupDay | null;
  longest: number;
  isOpen: boolean;
  /**
   * Gets the weekday to open, or undefined when the open card is pressed and no day shall stay
   * open.
   */
  onToggle: (open: number | undefined) => void;
  change: ChangeForm;
};

/**
 * Empty parts drop out before joining: a missing grade, hj when it is false, and the empty text
 * that joining no skills gives. A day of 45 minutes with only hj set reads "45 min", the mode's
 * label and "HJ".
 */
function detailOf({ minutes, mode, grade, hj, skills }: SetupDay) {
  const modeLabel = DAY_MODES.find(({ value }) => value === mode)?.label;
  const parts = [`${minutes} min`, modeLabel, grade, hj && "HJ", skills.join(", ")];
  return parts.filter(Boolean).join(" · ");
}

/** One weekday of the plan, which opens to be changed. */
export const DayCard = memo((props: DayCardProps) => {
  // memo compares these props shallowly, so a card is spared a render only while day, onToggle and
  // change stay the same objects.
  const { weekday, day, longest, isOpen, onToggle, change } = props;
  const { theme } = useTheme();
  const { label, color } = sessionMeta(day?.type ?? "rest");
  const { ink } = markOf(theme, color);
  const name = WEEKDAY_LONG[weekday];
  const detail = day && detailOf(day);
  return (
    <View style={[styles.card, { borderColor: thin(ink, day ? 0.5 : 0.2) }]}>
      <Press
        label={[name, label, detail].filter(Boolean).join(", ")}
        expanded={isOpen}
        onPress={() => onToggle(isOpen ? undefined : weekday)}
        style={styles.head}
      >
        <Row gap="s">
          <Txt kind="label" weight="700" style={styles.name}>
            {name}
          </Txt>
          <Dot color={color} />
          <Txt kind="small" weight="700" color={day ? ink : "textDim"}>
            {label}
          </Txt>
        </Row>
        {detail && (
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {detail}
          </Txt>
        )}
      </Press>
      {isOpen && (
        <Column gap="m" style={styles.editor}>
          <DayEditor weekday={weekday} day={day} longest={longest} change={change} />
        </Column>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: radius.m, borderWidth: 1 },
  head: {
    minHeight: touchSize,
    justifyContent: "center",
    gap: space.xxs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  name: { flex: 1 },
  editor: { paddingHorizontal: space.m, paddingBottom: space.m },
});
