/*
 * Draws one week of the plan as a card of pressable chips, one for each entry. The strip takes its
 * heading from the week's number and its first and last entries, then hands each entry to a chip,
 * which compares its day with today and opens that day when pressed. Both components build their
 * styles from the same factory, so a change of theme reaches them together.
 */
import { StyleSheet, View } from "react-native";
import type { DayKey, PlanDayEntry } from "@/api/records/trainingPlans";
import { fmtDay, STATUS_META, sessionMeta, statusMeta, toneColor } from "@/kit/plan/vocabulary";
import { weekdayNames } from "@/lib/time/dates";
import { weekdayOf } from "@/lib/time/days";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { type Color, markOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { spokenDay, weekName } from "./words";

type WeekStripProps = { week: readonly PlanDayEntry[]; today: DayKey; index: number };

/** The running week at a glance. */
export function WeekStrip({ week, today, index }: WeekStripProps) {
  // Stands before the early return below, since React needs the same hooks in the same order on
  // each render.
  const styles = useThemedStyles(makeStyles);
  // The heading's span relies on the entries being in order of day. An empty week leaves both ends
  // undefined and draws nothing; a single entry serves as both.
  const [first, last] = [week[0], week.at(-1)];
  if (!first || !last) return null;
  const span = `${fmtDay(first.day, false)} → ${fmtDay(last.day, false)}`;
  return (
    <Card eyebrow={`${weekName(index)} · ${span}`.toUpperCase()}>
      <Row align="stretch" style={styles.days}>
        {week.map((entry) => (
          <QuietBoundary key={entry.day}>
            <DayChip entry={entry} today={today} />
          </QuietBoundary>
        ))}
      </Row>
    </Card>
  );
}

function DayChip({ entry, today }: { entry: PlanDayEntry; today: DayKey }) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { day, type, status, skipped } = entry;
  const { short, color } = sessionMeta(type);
  const isToday = day === today;
  // A rest day is dimmed whatever colour the vocabulary has for it. The dot and the short name
  // share this ink.
  const ink = type === "rest" ? theme.textDim : markOf(theme, color).ink;
  // The skipped flag wins over the status: an entry that is both missed and skipped shows the
  // skipped glyph.
  const { glyph, tone } = skipped ? STATUS_META.skipped : statusMeta(status);
  const mark: Color = toneColor(tone, "textDim");
  return (
    <Press
      role="link"
      label={spokenDay(entry, today)}
      onPress={() => openPath(links.planDay(day))}
      style={[styles.chip, isToday && styles.today]}
    >
      <Txt
        kind="caption"
        weight="700"
        color={isToday ? "accent" : "textMuted"}
        maxFontSizeMultiplier={1.1}
      >
        {weekdayNames[weekdayOf(day)]}
      </Txt>
      <View style={[styles.dot, { backgroundColor: ink }, skipped && styles.faint]} />
      <Txt kind="caption" color={ink} numberOfLines={1} maxFontSizeMultiplier={1.1}>
        {short}
      </Txt>
      <Txt kind="small" weight="800" color={markOf(theme, mark).ink}>
        {glyph}
      </Txt>
    </Press>
  );
}

/**
 * Chips have a border even when it is transparent, so marking today changes colours only and moves
 * nothing. With flex 1 and minWidth 0 they share the row evenly and may shrink below the width of
 * their text.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Seven chips need nearly the whole card on a narrow phone.
    days: { marginHorizontal: -space.m },
    chip: {
      flex: 1,
      minWidth: 0,
      alignItems: "center",
      gap: space.xs,
      paddingVertical: space.s,
      borderRadius: radius.s,
      borderWidth: 1,
      borderColor: "transparent",
    },
    today: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    dot: { width: 12, height: 12, borderRadius: radius.full },
    faint: { opacity: 0.35 },
  });
