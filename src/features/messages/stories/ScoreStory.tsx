import { ScrollView, StyleSheet } from "react-native";
import type { StoryItem, StoryScore } from "@/api/records/stories";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartRow } from "@/kit/chart/ChartRow";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { RoundLevel } from "@/kit/chart/RoundLevel";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { GradeChrome } from "@/kit/score/GradeChrome";
import { ScoreFigure } from "@/kit/score/ScoreFigure";
import { formatNumber } from "@/lib/figures";
import { readNumber, readWhole } from "@/lib/numbers";
import { Picture } from "@/platform/Picture";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { StoryHeadline } from "./StoryHeadline";
import { StoryPoster } from "./StoryPoster";
import { scoresOf } from "./storyFacts";

const songOf = ({ song_title }: StoryScore) => displaySongTitle(song_title) || "Song";
const chartOf = ({ mode, level }: StoryScore) => [mode || "Mode", level].filter(Boolean).join(" ");

/** One score as large as it deserves, or the best of several at a glance. */
export function ScoreStory({ story }: { story: StoryItem }) {
  const { lead, shown, more } = scoresOf(story);
  const title = displaySongTitle(story.title || lead.song_title) || "Score update";
  return shown.length > 1 ? (
    <Roundup title={title} lead={lead} scores={shown} more={more} />
  ) : (
    <SingleScore title={title} score={shown[0] ?? lead} />
  );
}

type SingleScoreProps = { title: string; score: StoryScore };

function SingleScore({ title, score }: SingleScoreProps) {
  const points = readNumber(score.score);
  const level = readWhole(score.level);
  const song = songOf(score);
  return (
    <StoryPoster
      eyebrow="Score story"
      title={title}
      subtitle={title === song ? chartOf(score) : `${song} · ${chartOf(score)}`}
      picture={resolveJacketSource(score.jacket_url)}
      badge={level > 0 && <RoundLevel mode={score.mode ?? undefined} level={level} />}
    >
      <Row justify="space-between" gap="m">
        <Column gap="s" fill align="flex-start">
          <Txt
            color="#fff"
            weight="900"
            tabular
            allowFontScaling={false}
            numberOfLines={1}
            style={styles.score}
          >
            {formatNumber(points, 0)}
          </Txt>
          <PlateBadge plate={score.plate} size="md" />
        </Column>
        {(score.grade || points > 0) && <GradeChrome rawGrade={score.grade} score={points} />}
      </Row>
    </StoryPoster>
  );
}

type RoundupProps = { title: string; lead: StoryScore; scores: StoryScore[]; more: number };

function Roundup({ title, lead, scores, more }: RoundupProps) {
  const jacket = resolveJacketSource(lead.jacket_url);
  return (
    <Column gap="l" style={styles.roundup}>
      <Row gap="m">
        <Column fill>
          <StoryHeadline eyebrow="Score roundup" title={title} />
        </Column>
        {jacket && <Picture source={jacket} style={styles.jacket} />}
      </Row>
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {scores.map((score, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: scores have no id, and their list doesn't change
          <QuietBoundary key={place}>
            <ChartRow
              title={songOf(score)}
              line={chartOf(score)}
              jacketUrl={score.jacket_url}
              mode={score.mode}
              level={score.level}
              right={<ScoreFigure play={score} />}
            />
          </QuietBoundary>
        ))}
        {more > 0 && (
          <Txt kind="small" weight="700" color="rgba(255,255,255,0.75)" align="center">
            and {formatNumber(more)} more
          </Txt>
        )}
      </ScrollView>
    </Column>
  );
}

const styles = StyleSheet.create({
  score: { fontSize: 44, lineHeight: 50 },
  roundup: { flexShrink: 1 },
  jacket: { width: 96, height: 96, borderRadius: radius.l },
  list: { flexGrow: 0, borderRadius: radius.l, backgroundColor: "rgba(0,0,0,0.45)" },
  rows: { gap: space.m, padding: space.m },
});
