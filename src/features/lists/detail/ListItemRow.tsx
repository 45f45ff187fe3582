/*
 * Draws one chart of a list with its target, its progress and the buttons that act on it. The row
 * writes nothing itself: it reports moves, target presses and removals to its parent through
 * callbacks, and only watches whether its own removal is under way. The facts under the title and
 * the progress line are small components of their own, fed by the same item.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { SongListItem } from "@/api/records/lists";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { ChartRow } from "@/kit/chart/ChartRow";
import { spokenSongChart } from "@/kit/chart/modes";
import { GradeChip } from "@/kit/grade/GradeChip";
import { readNumber } from "@/lib/numbers";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { inkOf, inks } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useNow } from "@/ui/ticker";
import { useIsWriting } from "@/ui/useWrite";
import { isItemComplete } from "../progress";
import type { Step } from "./moves";
import { whenAdded } from "./whenAdded";

type ListItemRowProps = {
  item: SongListItem;
  /** Only in the list's own order. */
  onMove?: (move: { item: SongListItem; step: Step }) => void;
  /**
   * The two limits depend on the row's place, so a move can change them for a neighbour whose item
   * is the same as before.
   */
  canMoveUp: boolean;
  canMoveDown: boolean;
  onTarget: (item: SongListItem) => void;
  onRemove: (item: SongListItem) => void;
};

/**
 * The memo compares the props one by one, so a row is spared a render only while its item and its
 * callbacks stay the same objects.
 */
export const ListItemRow = memo(function ListItemRow(props: ListItemRowProps) {
  const { item, onMove, canMoveUp, canMoveDown, onTarget, onRemove } = props;
  const styles = useThemedStyles(makeStyles);
  // The item's id is part of the question, so only the button of the chart being removed turns
  // busy.
  const isRemoving = useIsWriting("remove-list-item", item.id);
  const title = displaySongTitle(item.songTitle);
  // Song, mode and level go into the labels of the buttons, so that a screen reader can tell the
  // same button in different rows apart.
  const chart = spokenSongChart(title, item.mode, item.level);
  // Without a move function the arrows go, and the main column gets the left padding that they
  // would have made needless. A step of -1 is towards the top of the list and 1 towards its end.
  return (
    <Row style={styles.row}>
      {onMove && (
        <Column>
          <IconButton
            icon="arrow.up.circle.fill"
            label={`Move ${chart} up`}
            color="textMuted"
            disabled={!canMoveUp}
            onPress={() => onMove({ item, step: -1 })}
          />
          <IconButton
            icon="arrow.down.circle.fill"
            label={`Move ${chart} down`}
            color="textMuted"
            disabled={!canMoveDown}
            onPress={() => onMove({ item, step: 1 })}
          />
        </Column>
      )}
      <Column fill gap="s" style={[styles.main, !onMove && styles.alone]}>
        <ChartRow
          title={title}
          jacketUrl={item.jacketUrl}
          withBadge={false}
          fallback=" "
          line={<ChartFacts item={item} />}
          onPress={() => openPath(links.song(item.chartId))}
          action={
            <IconButton
              icon="minus.circle"
              label={`Remove ${chart}`}
              color="textMuted"
              busy={isRemoving}
              onPress={() => onRemove(item)}
            />
          }
        />
        <Row wrap gap="s" style={styles.foot}>
          <Press name={chart} hitSlop={8} onPress={() => onTarget(item)} style={styles.target}>
            <Txt kind="caption" color="textDim">
              TARGET
            </Txt>
            <Txt kind="small" weight="700" color="accent">
              {item.target || "PASS"}
            </Txt>
          </Press>
          <ItemProgress item={item} />
        </Row>
      </Column>
    </Row>
  );
});

/**
 * The earlier grade is optional. The double negation turns a missing or empty one into false, so
 * nothing is rendered in its place.
 */
const ChartFacts = ({ item }: { item: SongListItem }) => (
  <Row gap="xs" style={{ paddingTop: space.xxs }}>
    <ChartBadge mode={item.mode} level={item.level} />
    {!!item.originalGrade && (
      <>
        <Txt kind="caption" color="textDim">
          was
        </Txt>
        <GradeChip grade={item.originalGrade} score={item.originalScore} />
      </>
    )}
  </Row>
);

/**
 * The clock is read here and not in the row, so that its ticks re-render this line alone and the
 * row's memo keeps its worth.
 */
function ItemProgress({ item }: { item: SongListItem }) {
  const now = useNow();
  const { theme } = useTheme();
  const attempts = readNumber(item.attempts);
  const addedAt = readNumber(item.addedAt);
  const isComplete = isItemComplete(item);
  // A reached target decides the colour first, whatever the attempts. Below that, a chart that has
  // been tried differs from one that hasn't.
  const color = isComplete ? inks.emerald : attempts > 0 ? "#facc15" : "#64748b";
  // With 5 attempts and 2 passes this reads "2/5". Without attempts it is put in words, as "0/0"
  // would say little.
  const progress =
    attempts > 0 ? `${readNumber(item.passesSinceAdded)}/${attempts}` : "no attempts";
  // An item without a usable time has addedAt at 0 or below and shows its progress alone.
  // Otherwise the line reads like "2/5 · added …", with the time told relative to now.
  const words = addedAt > 0 ? `${progress} · added ${whenAdded(addedAt, now)}` : progress;
  // On the screen only the dot's colour says that the target is reached, so the spoken words say
  // it as well.
  return (
    <Row gap="xs" {...spoken(isComplete ? `Target reached, ${words}` : words)} style={shrinks}>
      <View style={[dot, { backgroundColor: inkOf(theme, color) }]} />
      <Txt kind="caption" color="textMuted" numberOfLines={1} style={shrinks}>
        {words}
      </Txt>
    </Row>
  );
}

/**
 * Both the row and its text need this. In React Native nothing shrinks by default, so long words
 * would push past the edge instead of being cut to one line.
 */
const shrinks = { flexShrink: 1 };
const dot = { width: 8, height: 8, borderRadius: radius.full };

/**
 * These styles need the theme for their colours, which is why they are made by a function, unlike
 * the two constants above.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
    main: { paddingVertical: space.s },
    alone: { paddingLeft: space.m },
    foot: { paddingRight: space.s },
    target: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      minHeight: 28,
      paddingHorizontal: space.s,
      borderRadius: radius.full,
      backgroundColor: theme.accentTint,
    },
  });
