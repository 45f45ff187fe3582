/*
 * Puts the player's present place on three ladders next to what the viewed day added to the
 * rating. The linked flag has three outcomes: false replaces the ladders with a prompt, true
 * allows the closing note on their size, and an unknown value shows the ladders without that note.
 * The strip of gains depends on the day's totals alone and so appears in any of these cases.
 */
import type { LadderEntry, PlayerDay } from "@/api/records/explore";
import { RankDelta } from "@/kit/people/RankDelta";
import { fmtNum } from "@/lib/figures";
import { plural, pumbilityLabel } from "@/lib/labels";
import { sinceLabel } from "@/lib/time/ages";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { FactStrip } from "./FactStrip";

/**
 * An empty result makes FactStrip drop the fact. The name has to bring its own trailing space, as
 * the two parts are simply joined.
 */
const gainLabel = (name: string, gain = 0) => (gain > 0 ? name + pumbilityLabel(gain) : "");

/** Where the player's ratings stand by now, and what the day did for them. */
export function DayStanding({ day: { rating = {}, totals = {} } }: { day: PlayerDay }) {
  const { linked, combined, singles, doubles } = rating.ladders ?? {};
  const ladders = [combined, singles, doubles];
  // Finds the latest sync by sorting as text, which is also the order in time for timestamps of
  // one ISO format. Missing ones become "" and sort first, so the last entry is empty only when no
  // ladder has a time, and the age is then left out.
  const synced = ladders
    .map((entry) => entry?.synced_at ?? "")
    .sort()
    .at(-1);
  // The size comes from the first ladder with a total above zero, looked up in the order combined,
  // singles, doubles.
  const total = ladders.find((entry) => (entry?.total ?? 0) > 0)?.total;
  // Either figure is enough to bring up the strip: clears can be filling slots of the top 50 on a
  // day whose gain is 0.
  const { pumbility_gain: gain = 0, filling_clears: filling = 0 } = totals;
  return (
    <Card>
      <Row gap="s">
        <Txt kind="eyebrow" color="textDim" role="heading" style={{ flex: 1 }}>
          GLOBAL STANDING · NOW
        </Txt>
        {!!synced && <Age of={synced} by={sinceLabel} />}
      </Row>
      {linked === false ? (
        <Txt kind="small" color="textMuted">
          Link a PIUGAME account to see where this rating sits on the published ladders.
        </Txt>
      ) : (
        <Row gap="s" align="flex-start">
          <Ladder label="COMBINED" entry={combined} own={rating.pumbility} />
          <Ladder label="SINGLES" entry={singles} own={rating.pumbility_single} />
          <Ladder label="DOUBLES" entry={doubles} own={rating.pumbility_double} />
        </Row>
      )}
      {(gain > 0 || filling > 0) && (
        <FactStrip
          facts={[
            {
              icon: "chart.line.uptrend.xyaxis",
              label: gain > 0 ? `${pumbilityLabel(gain)} this day` : "",
            },
            {
              icon: "checkmark.circle.fill",
              label: gainLabel("new clears ", totals.clear_gain),
            },
            { icon: "arrow.up.circle.fill", label: gainLabel("upscores ", totals.upscore_gain) },
            {
              icon: "sparkles",
              label: filling > 0 ? `top 50 filling · ${plural(filling, "clear")}` : "",
            },
          ]}
        />
      )}
      {!!linked && !!total && (
        <Txt kind="caption" color="textDim">
          {`PIUGAME publishes the top ${fmtNum(total)} of each ladder.`}
        </Txt>
      )}
    </Card>
  );
}

type LadderProps = { label: string; entry?: LadderEntry | null; own?: number };

/**
 * A player without an entry still gets a column: a dash for the rank and, if known, the rating.
 * That rating is the larger of the ladder's and the player's own, rounded, so 11,950.4 on the
 * ladder and 12,000 of their own show 12,000. The cutoff appears only for a player without a rank.
 */
function Ladder({ label, entry, own = 0 }: LadderProps) {
  // The fallback to an empty object covers both null and undefined entries, and a rank of 0 then
  // stands for "not ranked" throughout.
  const { rank = 0, delta, pumbility = 0, cutoff = 0 } = entry ?? {};
  // The ladders lag behind the player's scores.
  const rating = Math.round(Math.max(pumbility, own));
  return (
    <Column fill align="center" gap="xxs">
      <Row wrap gap="xs" justify="center">
        <Txt kind="heading" weight="800" tabular color={rank > 0 ? "text" : "textDim"}>
          {rank > 0 ? `#${fmtNum(rank)}` : "—"}
        </Txt>
        {rank > 0 && <RankDelta delta={delta} />}
      </Row>
      <Txt kind="caption" color="textDim">
        {label}
      </Txt>
      <Txt kind="small" color="textMuted" tabular>
        {rating > 0 ? fmtNum(rating) : "—"}
      </Txt>
      {rank <= 0 && cutoff > 0 && (
        <Txt kind="caption" color="textDim" align="center" tabular>
          {`cutoff ${fmtNum(Math.round(cutoff))}`}
        </Txt>
      )}
    </Column>
  );
}
