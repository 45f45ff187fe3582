/*
 * Explains one pick in a bottom sheet: its picture, tags, figures, the reading of it, the advice
 * and the skills. The figures and the reading are derived from the pick by helpers, the figures
 * also depending on the goal. Each part is left out when its data is missing, so a sparse pick
 * gives a short sheet.
 */
import { StyleSheet, View } from "react-native";
import type { GoalPick } from "@/api/records/goalPicks";
import { t } from "@/i18n/texts";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { inkOf } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Goal } from "./goals";
import { PickPicture } from "./PickPicture";
import { ReasonTag, TierTag } from "./PickTags";
import { type Line, readOf, statLines } from "./picks";

/**
 * The button for onTrack appears only for a pick with a chart id, so the callback can count on
 * one.
 */
type DetailModalProps = { pick: GoalPick; goal: Goal; onClose: () => void; onTrack: () => void };

/** Why a chart was picked. Mounted only while open. */
export function DetailModal({ pick, goal, onClose, onTrack }: DetailModalProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // May be empty, in which case its row is left out. Its tint is optional too: without one, the
  // label takes the plain text colour.
  const read = readOf(pick);
  // The labels serve as keys, so no two lines of one pick may share a label. The same goes for the
  // skills further down.
  const lines = statLines(pick, goal);
  // The double negations turn empty strings and missing values into false, which renders nothing.
  // A bare empty string would be passed on as a child, and React Native accepts text only inside a
  // text element.
  return (
    <BottomSheet
      visible
      onClose={onClose}
      closeLabel={null}
      maxHeight="88%"
      dim={0.7}
      head={
        <View style={styles.picture}>
          <PickPicture pick={pick} large>
            <IconButton icon="xmark" label="Close" onPicture onPress={onClose} />
          </PickPicture>
        </View>
      }
      footer={
        !!pick.chart_id && (
          <Button icon="square.and.pencil" label="Track this chart" onPress={onTrack} />
        )
      }
    >
      <Row gap="xs" wrap>
        <ReasonTag pick={pick} />
        <TierTag pick={pick} />
      </Row>
      {lines.length > 0 && (
        <View style={styles.box}>
          {lines.map((line) => (
            <StatLine key={line.label} {...line} />
          ))}
        </View>
      )}
      {read && (
        <Row gap="s" justify="space-between">
          <Txt kind="small" color="textMuted">
            {t("training.yourRead")}
          </Txt>
          <Txt kind="label" weight="800" color={read.tint ? inkOf(theme, read.tint) : "text"}>
            {read.label}
          </Txt>
        </Row>
      )}
      {!!pick.reasoning && (
        <View style={[styles.box, styles.advice]}>
          <Txt>{pick.reasoning}</Txt>
        </View>
      )}
      {!!pick.skills?.length && (
        <Row gap="xs" wrap>
          {pick.skills.map((skill) => (
            <Pill key={skill} color="textMuted">
              {skill}
            </Pill>
          ))}
        </Row>
      )}
    </BottomSheet>
  );
}

/**
 * Label and value are passed to spoken as one phrase, so they belong together although they stand
 * at opposite ends of the row. A value in the dim colour is also set lighter, 500 instead of 800.
 */
const StatLine = ({ label, value, color }: Line) => (
  <Row gap="m" justify="space-between" {...spoken(`${label}: ${value}`)}>
    <Txt kind="small" color="textMuted">
      {label}
    </Txt>
    <Txt kind="label" weight={color === "textDim" ? "500" : "800"} color={color} tabular>
      {value}
    </Txt>
  </Row>
);

/**
 * A function of the theme, so the backgrounds follow a change of it. The advice style comes after
 * box in the list where both are used, and so replaces its background while keeping padding and
 * corners.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    picture: { borderRadius: radius.m, overflow: "hidden" },
    box: {
      gap: space.s,
      padding: space.m,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    advice: { backgroundColor: theme.accentTint },
  });
