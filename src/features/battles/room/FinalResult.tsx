/*
 * Fills the table with the outcome once a battle is over: who won, the score in wins, and a
 * closing line.
 */
import type { Duel } from "@/api/records/battles";
import { LiveTag } from "@/kit/cards/LiveTag";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { resultLine, resultTitle, type Standing } from "../battle";

export function FinalResult({ battle, standing }: { battle: Duel; standing: Standing }) {
  // The large score may grow by at most 1.2 with the system's text size, as 64 points are big
  // already.
  return (
    <Column fill gap="m" align="center" justify="center">
      <LiveTag label="FINAL" />
      <Txt kind="display" align="center">
        {resultTitle(battle)}
      </Txt>
      <Txt
        color="accent"
        tabular
        maxFontSizeMultiplier={1.2}
        style={{ fontSize: 64, lineHeight: 72, fontWeight: "900" }}
      >
        {standing.p1Wins}–{standing.p2Wins}
      </Txt>
      <Txt color="textMuted">{resultLine(standing)}</Txt>
    </Column>
  );
}
