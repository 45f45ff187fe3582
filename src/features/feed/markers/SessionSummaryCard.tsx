import { StyleSheet } from "react-native";
import type { LiveSessionSummary, RecapPlay } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import { readNumber } from "@/lib/numbers";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { fmtNum } from "../item/feedItem";
import { clearsOf, fmtCount, scheduleOf } from "./figures";
import { HeadLine, MarkerCard } from "./MarkerCard";
import { StatTile, StatTiles } from "./StatTile";

/** The result of one player's session. */
export function SessionSummaryCard({ summary }: { summary: LiveSessionSummary }) {
  const best = summary.topSongsByScore?.[0];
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
      <StatTiles>
        <StatTile label={t("session.songs")} value={fmtCount(summary.songCount)} />
        <StatTile label={t("wc.clears")} {...clearsOf(summary)} />
        <StatTile label={t("session.perfectPct")} value={`${summary.perfectRate || 0}%`} />
        <StatTile
          label={t("session.steps")}
          value={fmtNum(readNumber(summary.totalSteps))}
          sub={kcal > 0 ? `${fmtNum(kcal)} kcal` : undefined}
        />
      </StatTiles>
      {best && <TopScore play={best} />}
    </MarkerCard>
  );
}

function TopScore({ play }: { play: RecapPlay }) {
  const styles = useThemedStyles(makeStyles);
  const { song_title, jacket_url, mode, level, grade } = play;
  const score = readNumber(play.score);
  if (!song_title) return null;
  return (
    <Row gap="m" style={styles.best}>
      <ChartJacket size="xs" jacketUrl={jacket_url} mode={mode} level={level} />
      <Column fill>
        <Txt kind="caption" color="textDim">
          {t("session.topScore")}
        </Txt>
        <Txt kind="label" numberOfLines={1}>
          {displaySongTitle(song_title)}
        </Txt>
      </Column>
      <Column align="flex-end">
        {score > 0 && (
          <Txt kind="label" weight="800" tabular>
            {fmtNum(score)}
          </Txt>
        )}
        {!!grade && <GradeChip grade={grade} score={score} />}
      </Column>
    </Row>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    best: { paddingTop: space.m, borderTopWidth: 1, borderTopColor: theme.border },
  });
