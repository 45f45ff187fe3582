/*
 * Draws the feed item for first clears in one of three forms, chosen by what readClears finds in
 * it. Skill titles come first, then charts, and an item with neither is reduced to its header. The
 * two full forms pass all props on to the footer.
 */
import { ActionFooter } from "./ActionFooter";
import { BatchRows } from "./BatchRows";
import { CardHeader } from "./CardHeader";
import type { CardProps } from "./cardActions";
import { readClears } from "./clears";
import { FeedCard } from "./FeedCard";
import { PlayChips, PumbilityGain } from "./PlayChips";
import { PlayRow } from "./PlayRow";
import { Score } from "./Score";
import { SkillTitleUnlockCard } from "./SkillTitleUnlockCard";
import { Verb } from "./Verb";

/** Charts that a player cleared for the first time, or the skill titles earned by that. */
export function ClearCard(props: CardProps) {
  const { item, onJacket } = props;
  const { charts, titles } = readClears(item);
  // Titles win over charts: an item with both shows no chart rows.
  if (titles.length) {
    return (
      <FeedCard>
        <CardHeader item={item}>
          <Verb>
            {titles.length > 1
              ? `unlocked ${titles.length} skill titles`
              : "unlocked a skill title"}
          </Verb>
        </CardHeader>
        {titles.map((title, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: titles have no id
          <SkillTitleUnlockCard key={index} clear={title} />
        ))}
        <ActionFooter {...props} />
      </FeedCard>
    );
  }
  // There is no footer here, so the card needs "bare" for its space at the bottom.
  if (!charts.length) {
    return (
      <FeedCard bare>
        <CardHeader item={item} />
      </FeedCard>
    );
  }
  // The gain in the header belongs to the whole item, those in the chips to single charts. Rows
  // take name and avatar from the item.
  return (
    <FeedCard>
      <CardHeader item={item}>
        <Verb>{charts.length > 1 ? `cleared ${charts.length} charts` : "cleared a chart"}</Verb>
        <PumbilityGain gain={item.pumbility_gain} />
      </CardHeader>
      <BatchRows
        entries={charts}
        renderRow={(chart) => (
          <PlayRow
            play={chart}
            title={chart.song_title ?? ""}
            chips={<PlayChips play={chart} />}
            onJacket={onJacket}
            player={item}
          >
            <Score score={chart.score} grade={chart.grade} />
          </PlayRow>
        )}
      />
      <ActionFooter {...props} />
    </FeedCard>
  );
}
