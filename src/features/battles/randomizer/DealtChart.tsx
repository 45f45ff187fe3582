/*
 * Shows one drawn chart and offers two ways on from it: to the chart's own page, or to a new
 * battle with level and mode filled in beforehand.
 */
import type { CardChart } from "@/kit/cards/chartCards";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { playModes } from "../playModes";
import { type Deck, factLine } from "./deck";

/** What the chart on the table is, and what can be done with it. */
export function DealtChart({ chart, deck }: { chart: CardChart; deck: Deck }) {
  // A level that is missing, zero or not a number gives way to the low end of the deck: "21"
  // starts at 21, while undefined becomes NaN and falls back to deck.low.
  const startBattle = () =>
    openPath(
      links.newBattle({
        initial_level: Number(chart.level) || deck.low,
        initial_mode: playModes[deck.mode].parameter,
      }),
    );
  return (
    <Column gap="l">
      <Column gap="xs">
        <Txt kind="title" align="center">
          {chart.title}
        </Txt>
        <Txt color="textMuted" align="center">
          {factLine(chart)}
        </Txt>
      </Column>
      <Row gap="m" justify="center" wrap>
        <Button
          variant="secondary"
          role="link"
          label="Open chart"
          onPress={() => openPath(links.song(chart.id))}
        />
        <Button role="link" label="Start 1v1" onPress={startBattle} />
      </Row>
    </Column>
  );
}
