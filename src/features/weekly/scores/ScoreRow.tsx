/*
 * Draws one entry of a chart's leaderboard as a card with two separate touch areas. The upper one
 * is the person, with place, rating points and perhaps a replay button; the lower one is the play
 * itself, with score, grade, plate and heart rate. Pressing the lower part turns the entry into a
 * play and opens it as a score card. Optional parts are left out when their data is missing, so a
 * sparse entry still gives a row.
 */
import { StyleSheet, View } from "react-native";
import type {
  WeeklyChallengeChartScore,
  WeeklyChallengeChartScores,
} from "@/api/records/weeklyChallenges";
import { GradeChip } from "@/kit/grade/GradeChip";
import { gradeColor } from "@/kit/grade/gradeColor";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { HeartRateStrip } from "@/kit/heartRate/HeartRateStrip";
import { PersonRow } from "@/kit/people/PersonRow";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import { openPlay, openReplay } from "@/kit/score/shownPlay";
import { toPlay } from "@/kit/score/toPlay";
import { fmtNum } from "@/lib/figures";
import { inkOf } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { PlaceMark } from "../standings/PlaceMark";

type ScoreRowProps = {
  entry: WeeklyChallengeChartScore;
  /**
   * Can be missing, hence the `?.` at each use. The row is still drawn then, only the song's
   * details stay undefined.
   */
  chart: WeeklyChallengeChartScores["chart"];
  /**
   * Adds "YOU" after the name and the amber card colours. The caller decides it; the row compares
   * no ids.
   */
  isViewer: boolean;
  /** Called before a profile opens. */
  onLeave: () => void;
};

/** A player's best play of the week on a chart. The name opens the profile, the score its card. */
export function ScoreRow({ entry, chart, isViewer, onLeave }: ScoreRowProps) {
  // The count appears from the second attempt on: 3 gives "3×", while 1 or a missing count gives
  // nothing. The bonus needs both its flag and an amount other than 0. The `!!` before each
  // matters, as a bare 0 would be rendered as text outside a text element, which React Native
  // doesn't allow.
  const { username, avatar, grade, attempt_count: attempts = 0, pg_bonus_points: bonus } = entry;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // Held in a constant so that the check before the button also counts inside its onPress, where
  // TypeScript then knows that there is a URL.
  const replay = entry.replay_embed_url;
  // Built only when the score is pressed. The entry holds the player's result and the sheet's
  // `chart` the song's details, so the card needs both.
  const openCard = () =>
    openPlay(
      toPlay(entry, {
        // Without its chart the card leads to no page: the sheet would cover it.
        chart_id: undefined,
        user_id: undefined,
        song_title: chart?.song_title,
        mode: chart?.mode,
        level: chart?.level,
        jacket_url: chart?.jacket_url,
        song_duration_s: chart?.duration_seconds,
      }),
    );
  // The person and the score are siblings, not nested, so pressing the score can't open the
  // profile as well. `own` has to come after `card` in the list: both set the border and
  // background colours, and the later style wins.
  return (
    <View style={[styles.card, isViewer && styles.own]}>
      <PersonRow
        person={{ username, avatar }}
        size={32}
        gap="s"
        onLeave={onLeave}
        left={<PlaceMark rank={entry.rank} />}
        name={
          <>
            {username || "anonymous"}
            {isViewer && (
              <Txt kind="caption" weight="900" color="amber">
                {"  YOU"}
              </Txt>
            )}
          </>
        }
        right={
          <Column align="flex-end" gap="xxs">
            <Txt kind="label" weight="800" tabular>
              {fmtNum(entry.rating_points)}
              <Txt kind="caption" color="textMuted">
                {" RP"}
              </Txt>
            </Txt>
            {!!entry.has_pg_bonus && !!bonus && <Pill color="amber">{`+${fmtNum(bonus)} PG`}</Pill>}
          </Column>
        }
        actionFirst
        action={
          !!replay && (
            <ReplayButton
              iconOnly
              label={`Watch ${username || "anonymous"}’s replay`}
              onPress={() =>
                openReplay({ url: replay, title: `${chart?.song_title ?? ""} · ${username ?? ""}` })
              }
            />
          )
        }
      />
      <Press hint="Opens the score card" hitSlop={6} onPress={openCard} style={styles.play}>
        <Row gap="s" wrap>
          <Txt kind="heading" weight="800" tabular color={inkOf(theme, gradeColor(grade))}>
            {fmtNum(entry.score)}
          </Txt>
          <GradeChip grade={grade} score={entry.score} />
          <PlateBadge plate={entry.plate} size="sm" />
          {attempts > 1 && (
            <Txt kind="small" color="textMuted" tabular>
              {attempts}×
            </Txt>
          )}
        </Row>
        <HeartRateStrip
          compact
          avg={entry.hr_avg}
          peak={entry.hr_peak}
          series={entry.hr_series}
          source={entry.hr_source}
          durationS={entry.hr_duration_s}
          songDurationS={chart?.duration_seconds}
          maxHr={entry.hr_max}
        />
      </Press>
    </View>
  );
}

/**
 * A function of the theme, since the card's border and background differ from theme to theme. The
 * viewer's amber is fixed and mostly transparent, so the surface behind shows through.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      paddingHorizontal: space.s,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    own: { borderColor: "rgba(250, 204, 21, 0.5)", backgroundColor: "rgba(250, 204, 21, 0.06)" },
    play: { gap: space.xs, paddingLeft: 36, paddingBottom: space.s },
  });
