/*
 * Puts the day's replays, upscores and clears into three rails under one heading. One query feeds
 * them all, and each rail gets its own way to turn an item into a `HighlightCard`, with the score
 * it shows and the sheet or replay a press opens. When the data is marked as a fallback, the
 * titles say "Recent" in place of a claim about today.
 */
import { openPlay, openReplay } from "@/kit/score/shownPlay";
import { fmtNum } from "@/lib/figures";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { HeadingLine } from "./HeadingLine";
import { HighlightCard } from "./HighlightCard";
import { HighlightRail } from "./HighlightRail";
import {
  buildClearSheetData,
  buildUpscoreSheetData,
  formatHighlightDate,
  replayOf,
  upscoreOf,
} from "./highlights";
import { dailyHighlightsQuery } from "./queries";

/** The community's best plays of the day. */
export function DailyHighlights() {
  const { data } = useDailyQuery(dailyHighlightsQuery);
  if (!data) return null;
  const { topReplays, topUpscores, topClears } = data;
  // The rails hide themselves when empty, but the heading above them doesn't, so a day without any
  // highlights has to end here.
  if (topReplays.length + topUpscores.length + topClears.length === 0) return null;
  // False unless the replays are a fallback, and then the formatted day. A false or empty value
  // leaves the subtitle out, so today's replays carry no date.
  const replayDay = data.topReplaysIsFallback && formatHighlightDate(data.topReplaysDateKey);
  return (
    <Column gap="m">
      <Row gap="s">
        <Txt kind="eyebrow" color="accent" role="heading">
          TODAY'S HIGHLIGHTS
        </Txt>
        <HeadingLine />
      </Row>
      <HighlightRail
        icon="play.rectangle.fill"
        accent="red"
        title={data.topReplaysIsFallback ? "Recent Top Replays" : "Top Replays"}
        subtitle={replayDay ? `From ${replayDay}` : undefined}
        items={topReplays}
        renderCard={(item, rank) => {
          // Worked out before the card, since an item may have no replay to open. `onPress` is
          // then undefined, and the card neither opens anything nor lifts under the mouse.
          const replay = replayOf(item);
          return (
            <HighlightCard
              item={item}
              rank={rank}
              score={fmtNum(item.score)}
              grade={item.grade}
              gradeScore={item.score}
              isReplay
              onPress={replay && (() => openReplay(replay))}
            />
          );
        }}
      />
      <HighlightRail
        icon="arrow.up"
        accent="emerald"
        title={data.topUpscoresIsFallback ? "Recent Top Upscores" : "Best Upscores"}
        items={topUpscores}
        renderCard={(item, rank) => {
          // The figures come from `upscoreOf` and not from the item's own `score`, which the other
          // two rails use. With 950,000 before and 987,654 now the gain is 37,654. A gain of 0 or
          // none leaves out the line of change.
          const { score, grade, oldScore, gain } = upscoreOf(item);
          return (
            <HighlightCard
              item={item}
              rank={rank}
              score={fmtNum(score)}
              grade={grade}
              gradeScore={score}
              change={gain ? { from: oldScore, gain } : undefined}
              onPress={() => openPlay(buildUpscoreSheetData(item))}
            />
          );
        }}
      />
      <HighlightRail
        icon="checkmark.circle.fill"
        accent="sky"
        title={data.topClearsIsFallback ? "Recent New Clears" : "Best New Clears"}
        items={topClears}
        renderCard={(item, rank) => (
          <HighlightCard
            item={item}
            rank={rank}
            score={fmtNum(item.score)}
            grade={item.grade}
            gradeScore={item.score}
            onPress={() => openPlay(buildClearSheetData(item))}
          />
        )}
      />
    </Column>
  );
}
