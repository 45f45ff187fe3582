/*
 * Draws a chart of the week as a card: the song's picture with title, level and up to three
 * leaders on it, and below that how many have cleared it. If the viewer has a best score, a
 * further row shows it. The upper part always counts as dark ground because of the picture,
 * whereas the rows below follow the theme. Pressing the card is left to the caller.
 */
import { StyleSheet, View } from "react-native";
import type {
  WeeklyChallengeBest,
  WeeklyChallengeChart,
  WeeklyChallengeTopScore,
} from "@/api/records/weeklyChallenges";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { gradeColor } from "@/kit/grade/gradeColor";
import { fmtNum } from "@/lib/figures";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { inkOf, inks, thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt, type TxtProps } from "@/ui/Txt";
import { OnDarkGround, useTheme } from "@/ui/theme";
import { modeOf, placeMark } from "../week";
import { JacketGround } from "./JacketGround";

type ChartCardProps = {
  chart: WeeklyChallengeChart;
  /** The viewer's. */
  best?: WeeklyChallengeBest;
  onPress: () => void;
};

/** A chart of the week with its leaders. */
export function ChartCard({ chart, best, onPress }: ChartCardProps) {
  const { level, jacket_url_snapshot: jacket, top3 } = chart;
  // The mode is normalised once, so that the badge and the ground's colours agree.
  const mode = modeOf(chart.mode);
  const title = displaySongTitle(chart.song_title_snapshot);
  // Missing counts are shown as 0, so a chart without any figures reads "0/0 cleared".
  const cleared = `${chart.clearCount ?? 0}/${chart.participantCount ?? 0} cleared`;
  // Leaders are keyed by user id, so a user may appear only once among them. Their index starts at
  // 0 and their place at 1. A missing list and an empty one both give the line for no plays.
  return (
    <Card small padded={false} onPress={onPress} style={styles.card}>
      <OnDarkGround>
        <View style={styles.face}>
          <JacketGround url={jacket} mode={mode} />
          <Row gap="xs" style={styles.top}>
            <Line weight="800" style={styles.title}>
              {title}
            </Line>
            <ChartBadge mode={mode} level={level} withMode />
          </Row>
          <View style={styles.leaders}>
            {top3?.length ? (
              top3
                .slice(0, 3)
                .map((leader, place) => (
                  <Leader key={leader.user_id} leader={leader} place={place + 1} />
                ))
            ) : (
              <Line color="textMuted" style={styles.nobody}>
                {t("wc.noPlaysYet")}
              </Line>
            )}
          </View>
        </View>
      </OnDarkGround>
      <Txt kind="caption" color="textMuted" tabular style={styles.foot}>
        {cleared}
      </Txt>
      {best && <OwnBest best={best} />}
    </Card>
  );
}

/** The card's face doesn't grow with its texts. */
const Line = (props: TxtProps) => (
  <Txt kind="caption" numberOfLines={1} maxFontSizeMultiplier={1.2} {...props} />
);

/**
 * The avatar's letter falls back to "?" for an empty name as well as a missing one. The grade's
 * colour is used as it is, since this row lies on the dark face.
 */
const Leader = ({ leader, place }: { leader: WeeklyChallengeTopScore; place: number }) => (
  <Row gap="xs">
    <Line>{placeMark(place)}</Line>
    <Avatar image={leader.avatar} size={14} letterOf={leader.username || "?"} />
    <Line style={{ flex: 1 }}>{leader.username}</Line>
    <Line weight="800" tabular color={gradeColor(leader.grade)}>
      {fmtNum(leader.score)}
    </Line>
  </Row>
);

/**
 * This row lies on the theme's own ground, so the grade's colour goes through inkOf with the
 * theme, unlike in the leaders' rows. The bonus flag is made a boolean so that a 0 isn't drawn as
 * text.
 */
function OwnBest({ best }: { best: WeeklyChallengeBest }) {
  const { theme } = useTheme();
  return (
    <Row gap="xs" style={ownBest}>
      <Txt kind="eyebrow" color="amber" style={{ flex: 1 }}>
        YOU
      </Txt>
      <Txt kind="small" weight="800" tabular color={inkOf(theme, gradeColor(best.grade))}>
        {fmtNum(best.score)}
      </Txt>
      {!!best.has_pg_bonus && (
        <Txt kind="caption" weight="900" color="amber">
          PG
        </Txt>
      )}
    </Row>
  );
}

/**
 * A thin amber ground sets the viewer's row apart from the count above it.
 */
const ownBest = {
  paddingHorizontal: space.s,
  paddingVertical: space.xs,
  backgroundColor: thin(inks.amber, 0.14),
};

/**
 * Two cards of 45% fit side by side and a third would need 135%, so it wraps. Growing stops at
 * 49%, which leaves 2% of the width for the gap. The face's height follows from its width: 160
 * wide is 100 high.
 */
const styles = StyleSheet.create({
  // Two in a row, and one that is left over stays as wide.
  card: { flexBasis: "45%", flexGrow: 1, maxWidth: "49%" },
  face: { aspectRatio: 1.6, justifyContent: "space-between" },
  top: { padding: space.xs },
  title: {
    flex: 1,
    textShadowColor: "rgba(0,0,0,0.9)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  leaders: { paddingHorizontal: space.xs, backgroundColor: "rgba(0,0,0,0.5)" },
  nobody: { fontStyle: "italic" },
  foot: { paddingHorizontal: space.s, paddingVertical: space.xs },
});
