/*
 * Offers the weeks in a bottom sheet, under a row that leads to the all-time records. A pressed
 * week is handed to onPick by its key and the sheet is closed; the all-time row closes the sheet
 * and leaves the page instead. The sheet holds no state of its own: the caller mounts it, tells
 * which week is shown and takes it away on onClose.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { FlatList, StyleSheet } from "react-native";
import type { WeeklyChallengeWeek } from "@/api/records/weeklyChallenges";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { BottomSheet } from "@/ui/BottomSheet";
import { inks, thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useNow } from "@/ui/ticker";
import { WeekStatus } from "./WeekStatus";
import { dateRange, statusAt } from "./week";

type WeekPickerProps = {
  weeks: UseQueryResult<WeeklyChallengeWeek[]>;
  /** A week's key, or "current". */
  shown: string;
  onPick: (weekKey: string) => void;
  onClose: () => void;
};

export function WeekPicker({ weeks, shown, onPick, onClose }: WeekPickerProps) {
  // "current" is not a key in the list, so it is matched to the week the service calls active.
  // This goes by the stored status, whereas the badge in the row goes by the clock, so the two can
  // differ just after a week has ended.
  const isShown = ({ week_key, status }: WeeklyChallengeWeek) =>
    week_key === shown || (shown === "current" && status === "active");
  const pick = (weekKey: string) => {
    onPick(weekKey);
    onClose();
  };
  // The sheet's own scrolling is off because the FlatList scrolls and draws only part of a long
  // list. The all-time row stands outside the QueryView and so can be used while the weeks are
  // loading or have failed. Each row has its own boundary, so one that fails to draw doesn't take
  // the list with it.
  return (
    <BottomSheet visible onClose={onClose} title={t("wc.pickAWeek")} scroll={false}>
      <Column gap="s" style={styles.list}>
        <AllTimeRow onLeave={onClose} />
        <QueryView query={weeks}>
          {(list) => (
            <FlatList
              data={list}
              keyExtractor={({ week_key }) => week_key}
              renderItem={({ item }) => (
                <QuietBoundary>
                  <WeekRow
                    week={item}
                    isShown={isShown(item)}
                    onPress={() => pick(item.week_key)}
                  />
                </QuietBoundary>
              )}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={styles.weeks}
            />
          )}
        </QueryView>
      </Column>
    </BottomSheet>
  );
}

function AllTimeRow({ onLeave }: { onLeave: () => void }) {
  const rows = useThemedStyles(makeRows);
  // The sheet is told to close before the new page opens, so it isn't left open on the page that
  // stays behind.
  const open = () => {
    onLeave();
    openPath(links.weeklyChallengesSummary());
  };
  return (
    <Press role="link" onPress={open} style={[rows.row, rows.allTime]}>
      <Txt kind="title">🏆</Txt>
      <Column fill>
        <Txt kind="label">{t("wc.allTimeStats")}</Txt>
        <Txt kind="small" color="textMuted">
          {t("wc.hallOfFame")}
        </Txt>
      </Column>
      <IconSymbol name="chevron.right" size={20} color="amber" />
    </Press>
  );
}

type WeekRowProps = { week: WeeklyChallengeWeek; isShown: boolean; onPress: () => void };

function WeekRow({ week, isShown, onPress }: WeekRowProps) {
  const { week_key, chart_count, participant_count, challenge_max_level: highest } = week;
  const rows = useThemedStyles(makeRows);
  // The level is added only if it is a number, which gives "12 charts · 40 players · up to L24",
  // or just the first two parts.
  const counts = [plural(chart_count, "chart"), plural(participant_count, "player")];
  if (typeof highest === "number") counts.push(`up to L${highest}`);
  return (
    <Press selected={isShown} onPress={onPress} style={[rows.row, isShown && rows.shown]}>
      <Column fill gap="xxs">
        <Row gap="s" wrap>
          <Txt kind="heading" tabular>
            {week_key}
          </Txt>
          <WeekStatus status={statusAt(week, useNow())} liveLabel="ACTIVE" />
        </Row>
        <Txt kind="small" color="textMuted">
          {dateRange(week.starts_at_utc, week.ends_at_utc)}
        </Txt>
        <Txt kind="small" color="textDim" tabular>
          {counts.join(" · ")}
        </Txt>
      </Column>
      {isShown && <IconSymbol name="checkmark" size={20} color="accent" />}
    </Press>
  );
}

/**
 * Shrinking keeps the column within the sheet's height, without which the list would have no
 * bounds to scroll in.
 */
const styles = StyleSheet.create({
  list: { flexShrink: 1, paddingHorizontal: space.l },
  weeks: { gap: space.s },
});

/**
 * The shown row's left border is 4 wide instead of 1, and its left padding is 3 less. Both add up
 * to space.m + 1, so the text doesn't move when a row is chosen.
 */
const makeRows = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    allTime: { borderColor: thin(inks.amber, 0.4), backgroundColor: thin(inks.amber, 0.1) },
    shown: {
      borderColor: theme.accent,
      borderLeftWidth: 4,
      paddingLeft: space.m - 3,
      backgroundColor: theme.accentTint,
    },
  });
