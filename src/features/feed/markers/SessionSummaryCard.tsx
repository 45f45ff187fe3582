import { StyleSheet } from "react-native";
import type { LiveSessionSummary, RecapPlay } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import { readNumber } from "@/lib/numbers";
import { recordsIn } from "@/lib/records";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { fmtNum } from "../item/feedItem";
import { clearsOf, fmtCount, scheduleOf } from "./figures";
import { HeadLine, MarkerCard } from "./MarkerCard";
import { asText } from "./markers";
import { StatTile, StatTiles } from "./StatTile";

/** What a player did on one evening. */
export function SessionSummaryCard({ summary }: { summary: LiveSessionSummary }) {
  const [best] = recordsIn(summary.topSongsByScore);
  const kcal = readNumber(summary.estimatedKcal);
  return (
    <MarkerCard
      eyebrow={t("session.summary")}
      title={scheduleOf(summary)}
      lines={
        <>
          <HeadLine text={asText(summary.sessionMachineName)} />
          <HeadLine text={asText(summary.sessionShoeLabel)} dim />
        </>
      }
    >
      <StatTiles>
        <StatTile label={t("session.songs")} value={fmtCount(summary.songCount)} />
        <StatTile label={t("wc.clears")} {...clearsOf(summary)} />
        <StatTile label={t("session.perfectPct")} value={`${asText(summary.perfectRate) || 0}%`} />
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
  const title = asText(play.song_title);
  const grade = asText(play.grade);
  const score = readNumber(play.score);
  if (!title) return null;
  return (
    <Row gap="m" style={styles.best}>
      <ChartJacket
        size="xs"
        jacketUrl={asText(play.jacket_url)}
        mode={asText(play.mode)}
        level={asText(play.level)}
      />
      <Column fill>
        <Txt kind="caption" color="textDim">
          {t("session.topScore")}
        </Txt>
        <Txt kind="label" numberOfLines={1}>
          {displaySongTitle(title)}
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
