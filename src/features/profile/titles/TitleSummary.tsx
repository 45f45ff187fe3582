/*
 * Shows the title that the player bears and the way to the next one on the chosen ladder.
 * `currentTitle` settles the heading from the player's record and the ladder together,
 * `shareOfNext` fills the bar, and `ladderLine` closes the card with the totals.
 */
import type { LadderKey, PlayerTitles, TitleLadder } from "@/api/records/titles";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { ProgressBar } from "@/ui/ProgressBar";
import { Txt } from "@/ui/Txt";
import { currentTitle, LADDER_LABELS, ladderLine, shareOfNext } from "./ladder";

type TitleSummaryProps = { titles: PlayerTitles; ladder: TitleLadder; ladderKey: LadderKey };

/** The player's title, and what the next one still takes. */
export function TitleSummary({ titles, ladder, ladderKey }: TitleSummaryProps) {
  // `earned` is set only if the player bears a title and this ladder's current one differs.
  // Bearing "Expert" with "Riser" earned gives a second line; bearing "Riser" doesn't.
  const { name, earned } = currentTitle(titles, ladder);
  // A ladder without a next title counts as finished.
  const { next } = ladder;
  return (
    <Card>
      <Txt kind="eyebrow" color="textDim">
        CURRENT TITLE
      </Txt>
      <Txt kind="title" color="accent">
        {name}
      </Txt>
      {earned && <Line text={`Equipped in game · ${LADDER_LABELS[ladderKey]} ladder: ${earned}`} />}
      {next ? (
        <>
          <ProgressBar
            value={shareOfNext(ladder)}
            max={100}
            label={`Progress to ${next.name ?? "the next title"}`}
          />
          <Line text={`Next: ${next.name ?? "—"} · ${fmtNum(next.remaining)} Pumbility to go`} />
        </>
      ) : (
        <Line text="Top of the ladder — nothing left to unlock." />
      )}
      <Line text={ladderLine(ladderKey, ladder)} />
    </Card>
  );
}

const Line = ({ text }: { text: string }) => (
  <Txt kind="small" color="textMuted" tabular>
    {text}
  </Txt>
);
