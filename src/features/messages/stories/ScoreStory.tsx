/*
 * Draws a story that is made of scores: a headline with the jacket of the leading score, and a
 * scrolling list of the scores shown. Upright the two parts stand one below the other, sideways
 * they share the width.
 */
import { ScrollView, StyleSheet } from "react-native";
import type { StoryItem } from "@/api/records/stories";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { GradeChip } from "@/kit/grade/GradeChip";
import { formatNumber } from "@/lib/figures";
import { Picture } from "@/platform/Picture";
import { inks } from "@/ui/colors";
import { ItemRow } from "@/ui/ItemRow";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useBreakpoint } from "@/ui/useBreakpoint";
import { StoryHeadline } from "./StoryHeadline";
import { scoresOf } from "./storyFacts";

/**
 * Each row makes do with what its score has. Mode "Single" with level 18 reads "Single 18",
 * without a level just "Single"; a level of 0 drops out as well. Without a grade there is no chip.
 */
export function ScoreStory({ story }: { story: StoryItem }) {
  // The lead supplies the jacket and, if the story has no title, the song name for the headline.
  // Empty text falls through too, down to "Score update".
  const { lead, shown } = scoresOf(story);
  const jacket = resolveJacketSource(lead.jacket_url);
  const { isPortrait } = useBreakpoint();
  return (
    <Column gap="l" style={[styles.story, !isPortrait && styles.sideBySide]}>
      <Column gap="l" style={!isPortrait && styles.half}>
        <StoryHeadline
          eyebrow={shown.length > 1 ? "Score roundup" : "Score story"}
          title={story.title || lead.song_title || "Score update"}
        />
        {jacket && <Picture source={jacket} style={styles.jacket} />}
      </Column>
      <ScrollView
        style={[styles.list, !isPortrait && styles.half]}
        contentContainerStyle={styles.rows}
      >
        {shown.map(({ song_title, mode, level, score, grade }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: scores have no id, and their list doesn't change
          <QuietBoundary key={place}>
            <ItemRow
              picture={null}
              title={song_title || "Song"}
              line={[mode || "Mode", level].filter(Boolean).join(" ")}
              right={
                <Column align="flex-end">
                  <Txt kind="label" weight="700" tabular>
                    {formatNumber(score, 0)}
                  </Txt>
                  {!!grade && <GradeChip grade={grade} score={score} style={styles.grade} />}
                </Column>
              }
            />
          </QuietBoundary>
        ))}
      </ScrollView>
    </Column>
  );
}

/**
 * A basis of 0 with equal growth makes both halves equally wide whatever they hold. In the list's
 * styles half comes after list, so sideways its growth of 1 replaces the 0 that keeps the list no
 * taller than its rows upright.
 */
const styles = StyleSheet.create({
  story: { flexShrink: 1 },
  // Sideways there is no room below the picture.
  sideBySide: { flexDirection: "row" },
  half: { flexGrow: 1, flexBasis: 0 },
  jacket: { width: 96, height: 96, borderRadius: radius.l },
  list: { flexGrow: 0 },
  rows: { gap: space.m },
  grade: { color: inks.yellow },
});
