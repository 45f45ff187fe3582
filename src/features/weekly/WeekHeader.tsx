import { StyleSheet, View } from "react-native";
import type { WeeklyChallengeChart, WeeklyChallengeWeek } from "@/api/records/weeklyChallenges";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { OnDarkGround } from "@/ui/theme";
import { useNow } from "@/ui/ticker";
import { WeekStatus } from "./WeekStatus";
import { countdown, type Division, dateRange, statusAt } from "./week";

type WeekHeaderProps = {
  week: WeeklyChallengeWeek;
  division: Division;
  chartCount: number;
  playerCount: number;
  /** Pictures of its charts. */
  jackets: readonly WeeklyChallengeChart["jacket_url_snapshot"][];
};

export function WeekHeader(props: WeekHeaderProps) {
  const { week, division, chartCount, playerCount, jackets } = props;
  const { starts_at_utc, ends_at_utc } = week;
  const { challenge_min_level: lowest, challenge_max_level: highest } = week;
  const status = statusAt(week, useNow());
  const isLive = status === "active";
  const hasLevels = typeof lowest === "number" && typeof highest === "number";
  return (
    <OnDarkGround>
      <Card style={[styles.card, jackets.length > 0 && styles.pictured]}>
        <View style={styles.jackets}>
          {jackets.map((jacket, place) => {
            const source = resolveJacketSource(jacket);
            // biome-ignore lint/suspicious/noArrayIndexKey: a song may have two charts
            return source && <Picture key={place} source={source} style={styles.jacket} />;
          })}
        </View>
        <View style={styles.shade} />
        <Row gap="s" wrap>
          <WeekStatus status={status} />
          {isLive && <Age of={ends_at_utc} by={countdown} color="amber" />}
          <Txt kind="small" weight="700" style={styles.dates}>
            {dateRange(starts_at_utc, ends_at_utc)}
          </Txt>
        </Row>
        <Row gap="l" wrap>
          <Count of={chartCount} word="chart" />
          {(division === "coop" || hasLevels) && (
            <Txt kind="heading" weight="800" tabular>
              {division === "coop" ? "2-Player" : `L${lowest}–${highest}`}
            </Txt>
          )}
          <Count of={playerCount} word="player" />
        </Row>
      </Card>
    </OnDarkGround>
  );
}

const Count = ({ of, word }: { of: number; word: string }) => (
  <Txt kind="label" color="textMuted">
    <Txt kind="heading" weight="800" tabular>
      {of}
    </Txt>
    {` ${word}${of === 1 ? "" : "s"}`}
  </Txt>
);

const styles = StyleSheet.create({
  card: { justifyContent: "space-between", backgroundColor: "#0f1a2d" },
  pictured: { minHeight: 148 },
  jackets: { ...StyleSheet.absoluteFill, flexDirection: "row" },
  jacket: { flex: 1, minWidth: 0, height: "100%" },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundImage: "linear-gradient(rgba(5,8,6,0.75), rgba(5,8,6,0.35) 45%, rgba(5,8,6,0.92))",
  },
  dates: { marginLeft: "auto" },
});
