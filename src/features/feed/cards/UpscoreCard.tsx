/*
 * Renders a batch of improved scores, one row for each entry of `upscores_json`, with the gain in
 * PUMBILITY in the header. `BatchRows` takes the parsed entries and calls back for each row, which
 * sets the new score beside the old one and works out the difference. The footer gets all the
 * props of the card, since it needs both the item and the actions.
 */
import { displaySongTitle } from "@/i18n/songTitles";
import { fmtNum } from "@/lib/figures";
import { parseList } from "@/lib/jsonList";
import { readNumber } from "@/lib/numbers";
import { Txt } from "@/ui/Txt";
import { ActionFooter } from "./ActionFooter";
import { BatchRows } from "./BatchRows";
import { CardHeader } from "./CardHeader";
import type { CardProps } from "./cardActions";
import { FeedCard } from "./FeedCard";
import { PlayChips, PumbilityGain } from "./PlayChips";
import { PlayRow } from "./PlayRow";
import { Score } from "./Score";

/** The charts on which a player beat their own best. */
export function UpscoreCard(props: CardProps) {
  const { item, onJacket } = props;
  const entries = parseList(item.upscores_json);
  // With no entries the card shrinks to its header. The footer is left out too, so an empty batch
  // can't be pumped, commented on or shared from here.
  if (!entries.length) {
    return (
      <FeedCard bare>
        <CardHeader item={item} />
      </FeedCard>
    );
  }
  return (
    <FeedCard>
      <CardHeader item={item}>
        <Txt kind="small" weight="700" color="success">
          upscores!
        </Txt>
        <PumbilityGain gain={item.pumbility_gain} />
      </CardHeader>
      <BatchRows
        entries={entries}
        renderRow={(entry) => {
          const { new_score, new_grade, old_score, old_grade } = entry;
          // For example, 985,000 after 970,000 shows "+15,000". The comparison below yields
          // `false` for a gain of zero or less, and React renders nothing for that.
          const gain = readNumber(new_score) - readNumber(old_score);
          return (
            <PlayRow
              play={entry}
              title={displaySongTitle(entry.song_title) || "Unknown song"}
              chips={<PlayChips play={entry} />}
              onJacket={onJacket}
              player={item}
            >
              <Score score={new_score} grade={new_grade} />
              <Score score={old_score} grade={old_grade} previous />
              {gain > 0 && (
                <Txt kind="caption" weight="700" color="success" tabular>
                  {`+${fmtNum(gain)}`}
                </Txt>
              )}
            </PlayRow>
          );
        }}
      />
      <ActionFooter {...props} />
    </FeedCard>
  );
}
