/*
 * Shows the day's new clears, upscores and awards, each in a section that exists only when it has
 * entries; with none at all there is no card either. Clears and upscores share the Score row and
 * hand it what differs as children: a grade for a clear, a Rise for an upscore. Their rows are
 * capped, but the section titles count every entry.
 */
import type { ReactNode } from "react";
import type { DayClear, DayUpscore, PlayerDay } from "@/api/records/explore";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { GradeChip } from "@/kit/grade/GradeChip";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { ItemRow } from "@/ui/ItemRow";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { FactChip, RankPill } from "../FactChip";
import { Gain } from "./Gain";
import { SquareJacket } from "./SquareJacket";

/**
 * With 8 clears, six rows are followed by "+2 more", while the title still counts 8.
 */
const mostClears = 6;
/**
 * Upscores beyond this number have no line of their own; the title alone tells how many there
 * were.
 */
const mostUpscores = 5;

/** What was new on that day: clears, better scores, awards. */
export function DayHighlights({ day }: { day: PlayerDay }) {
  // A list that is left out counts as empty, so the check below can rely on lengths alone.
  const { new_clears: clears = [], upscores = [], awards = [] } = day;
  if (!clears.length && !upscores.length && !awards.length) return null;
  return (
    <Card>
      {clears.length > 0 && (
        <Section title={plural(clears.length, "new clear")}>
          {clears.slice(0, mostClears).map((clear, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the entries have no id
            <Score key={place} entry={clear} filledSlot={clear.filled_slot}>
              {!!clear.grade && <GradeChip grade={clear.grade} score={clear.score} />}
            </Score>
          ))}
          {clears.length > mostClears && (
            <Txt kind="small" color="textDim">
              {`+${clears.length - mostClears} more`}
            </Txt>
          )}
        </Section>
      )}
      {upscores.length > 0 && (
        <Section title={plural(upscores.length, "upscore")}>
          {upscores.slice(0, mostUpscores).map((upscore, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the entries have no id
            <Score key={place} entry={upscore}>
              <Rise upscore={upscore} />
            </Score>
          ))}
        </Section>
      )}
      {awards.length > 0 && (
        <Section title="EARNED">
          <Row wrap gap="xs">
            {awards.map(({ name }) => (
              <FactChip key={name} icon="trophy.fill" label={name} isAccent />
            ))}
          </Row>
        </Section>
      )}
    </Card>
  );
}

/**
 * Shows the earlier score and the difference: 950,000 before and 962,500 now reads "950,000" and
 * "+12,500". The new score itself isn't repeated, as the Score row has it on the right.
 */
function Rise({
  upscore: { score = 0, previous_score: before = 0, grade },
}: {
  upscore: DayUpscore;
}) {
  // Without an earlier score the difference would be the whole score, so the grade stands in for
  // it, if there is one.
  if (before <= 0) return !!grade && <GradeChip grade={grade} score={score} />;
  return (
    <>
      <Txt kind="caption" color="textDim" tabular>
        {fmtNum(before)}
      </Txt>
      <Txt kind="caption" weight="700" tabular>
        {`+${fmtNum(score - before)}`}
      </Txt>
    </>
  );
}

/**
 * Only clears pass filledSlot. For an upscore it stays undefined, and Gain then appears only for a
 * gain above zero.
 */
type ScoreProps = { entry: DayClear | DayUpscore; filledSlot?: boolean; children: ReactNode };

/**
 * RankPill and Gain get their values unchecked because both draw nothing for a missing one. A
 * score of 0 or none is left out, and the gain may then stand alone on the right.
 */
const Score = ({ entry, filledSlot, children }: ScoreProps) => (
  <ItemRow
    gap="s"
    picture={<SquareJacket url={entry.jacket_url} size={44} />}
    title={displaySongTitle(entry.song_title)}
    line={
      <Row wrap gap="xs">
        <ChartBadge mode={entry.mode} level={entry.level} />
        <RankPill rank={entry.global_rank} />
        {children}
      </Row>
    }
    right={
      <Column align="flex-end" gap="xxs">
        {(entry.score ?? 0) > 0 && (
          <Txt kind="label" weight="700" tabular>
            {fmtNum(entry.score)}
          </Txt>
        )}
        <Gain gain={entry.pumbility_gain} filledSlot={filledSlot} />
      </Column>
    }
  />
);
