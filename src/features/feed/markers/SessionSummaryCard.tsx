/*
 * Draws the outcome of one session: when and where it was played, four tiles of totals, and the
 * best play below a dividing line. The date line and the clears come from helpers in `figures`
 * that the shared session card uses too, so both cards word them alike. Labels go through `t`, and
 * the card holds no state and reacts to no press.
 */
import { StyleSheet, View } from "react-native";
import type { LiveSessionSummary, RecapPlay } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { ChartRow } from "@/kit/chart/ChartRow";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Column } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { clearsOf, fmtCount, scheduleOf } from "./figures";
import { HeadLine, MarkerCard } from "./MarkerCard";

/** The result of one player's session. */
export function SessionSummaryCard({ summary }: { summary: LiveSessionSummary }) {
  // Takes the first entry as the best one without sorting, so it relies on the list arriving with
  // the highest score in front. A missing or empty list gives undefined, and the section is left
  // out.
  const best = summary.topSongsByScore?.[0];
  // An estimate that reads as 0 counts as unknown: the steps tile then has no second line instead
  // of saying "0 kcal".
  const kcal = readNumber(summary.estimatedKcal);
  return (
    <MarkerCard
      eyebrow={t("session.summary")}
      title={scheduleOf(summary)}
      lines={
        <>
          <HeadLine text={summary.sessionMachineName} />
          <HeadLine text={summary.sessionShoeLabel} dim />
        </>
      }
    >
      <StatGrid>
        <StatTile label={t("session.songs")} value={fmtCount(summary.songCount)} />
        <StatTile label={t("wc.clears")} {...clearsOf(summary)} />
        <StatTile label={t("session.perfectPct")} value={`${summary.perfectRate || 0}%`} />
        <StatTile
          label={t("session.steps")}
          value={fmtNum(readNumber(summary.totalSteps))}
          sub={kcal > 0 ? `${fmtNum(kcal)} kcal` : undefined}
        />
      </StatGrid>
      {best && <TopScore play={best} />}
    </MarkerCard>
  );
}

/**
 * Draws nothing for a play without a song title, even if it has a score. A missing score or grade
 * only leaves its own place on the right empty.
 */
function TopScore({ play }: { play: RecapPlay }) {
  // The hook has to stay above the early return, since React needs the same hooks in the same
  // order on each render.
  const styles = useThemedStyles(makeStyles);
  const { song_title, jacket_url, mode, level, grade } = play;
  // Read once for two uses: the printed figure, which is hidden unless above 0, and the grade
  // chip, which gets the number even when it is 0.
  const score = readNumber(play.score);
  if (!song_title) return null;
  return (
    <View style={styles.best}>
      <Txt kind="caption" color="textDim">
        {t("session.topScore")}
      </Txt>
      <ChartRow
        jacketUrl={jacket_url}
        mode={mode}
        level={level}
        title={displaySongTitle(song_title)}
        right={
          <Column align="flex-end">
            {score > 0 && (
              <Txt kind="label" weight="800" tabular>
                {fmtNum(score)}
              </Txt>
            )}
            {!!grade && <GradeChip grade={grade} score={score} />}
          </Column>
        }
      />
    </View>
  );
}

/**
 * A function of the theme, not a fixed sheet, because the dividing line takes the theme's border
 * colour.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    best: { paddingTop: space.m, borderTopWidth: 1, borderTopColor: theme.border },
  });
