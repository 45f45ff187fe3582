/*
 * Shows the standings of a week under their filters, as one card of player rows. The filters
 * report changes to the owner, which passes new rows back in. Meanwhile the old rows stay, dimmed
 * to half, and the filters outside the card keep their full strength.
 */
import { StyleSheet, View } from "react-native";
import type { WeeklyChallengeStanding } from "@/api/records/weeklyChallenges";
import { t } from "@/i18n/texts";
import { PersonRow } from "@/kit/people/PersonRow";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { inks, thin } from "@/ui/colors";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { WeekView } from "../week";
import { Filters } from "./Filters";
import { PlaceMark } from "./PlaceMark";

/**
 * Rows after these are cut off without a notice. Of 40 players the first 25 are drawn, and a
 * viewer in 30th place doesn't see a row of their own.
 */
const mostRows = 25;

type LeaderboardProps = {
  rows: readonly WeeklyChallengeStanding[];
  /**
   * Undefined when there is no viewer. It is checked before the comparison, as a row without an id
   * would otherwise equal it and be marked "(you)".
   */
  viewerId: string | undefined;
  view: WeekView;
  /** The rows are still those of the last filter. */
  isChanging: boolean;
  onChange: (part: Partial<WeekView>) => void;
};

/**
 * The key joins rank and id, so players who share a rank still have different keys.
 */
export const Leaderboard = ({ rows, viewerId, view, isChanging, onChange }: LeaderboardProps) => (
  <Section title={t("wc.leaderboard")}>
    <Filters view={view} onChange={onChange} />
    <Card padded={false} aria-busy={isChanging} style={isChanging && { opacity: 0.5 }}>
      {rows.length === 0 && <EmptyState title={t("wc.noPlaysYet")} />}
      {rows.slice(0, mostRows).map((row) => (
        <QuietBoundary key={`${row.rank} ${row.user_id}`}>
          <LeaderRow row={row} isViewer={!!viewerId && row.user_id === viewerId} />
        </QuietBoundary>
      ))}
    </Card>
  </Section>
);

type LeaderRowProps = { row: WeeklyChallengeStanding; isViewer: boolean };

function LeaderRow({ row, isViewer }: LeaderRowProps) {
  // A count of 3 adds " · 3 PG" after the clears. With 0 or no count the addition is left out.
  const { rank, username, avatar, points, clears, pg_bonus_count: perfectGames } = row;
  return (
    <View style={isViewer && styles.own}>
      <PersonRow
        wide
        person={{ username, avatar }}
        size={32}
        left={<PlaceMark rank={rank} />}
        name={`${username || "anonymous"}${isViewer ? " (you)" : ""}`}
        right={
          <Column align="flex-end">
            <Txt kind="label" weight="800" tabular>
              {fmtNum(points)}
            </Txt>
            <Txt kind="caption" color="textMuted" tabular>
              {plural(clears, "clear")}
              {!!perfectGames && ` · ${perfectGames} PG`}
            </Txt>
          </Column>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  own: { backgroundColor: thin(inks.amber, 0.12) },
});
