/*
 * Lists the draws behind the current one as links to their charts, under a header whose button
 * leaves the reset to the owner of the deck.
 */
import { ChartCard } from "@/kit/cards/ChartCard";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { ItemRow } from "@/ui/ItemRow";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { chartWords, type Deck } from "./deck";

type DeckListProps = { deck: Deck; onReset: () => void; disabled: boolean };

/** What was dealt before the chart on the table. */
export function DeckList({ deck: { drawn }, onReset, disabled }: DeckListProps) {
  // The first entry is the chart on the table, so it is skipped; an empty deck gives an empty list
  // too. The reset label still counts it: with three drawn it says 3, while the rows are numbered
  // #2 and #1. Counting from the end lets a row keep its number when a newer draw pushes it down.
  const [, ...earlier] = drawn;
  return (
    <Column gap="s">
      <Row justify="space-between">
        <Txt kind="heading" role="heading">
          This deck
        </Txt>
        <Button
          variant="text"
          label={`Reset · ${drawn.length} drawn`}
          disabled={disabled}
          onPress={onReset}
        />
      </Row>
      {earlier.length === 0 && <Txt color="textMuted">Your previous draws will stay here.</Txt>}
      {earlier.map((chart, index) => (
        <QuietBoundary key={chart.id}>
          <ItemRow
            role="link"
            onPress={() => openPath(links.song(chart.id))}
            picture={<ChartCard song={chart} width={54} titleLines={1} />}
            title={chart.title}
            line={chartWords(chart)}
            right={
              <Txt kind="label" color="textDim" tabular>
                #{earlier.length - index}
              </Txt>
            }
          />
        </QuietBoundary>
      ))}
    </Column>
  );
}
