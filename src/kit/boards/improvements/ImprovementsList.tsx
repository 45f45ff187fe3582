/*
 * Shows board moves in a card: a line of text if there are none, otherwise rows up to a limit, and
 * below them a note on what the boards cover. The items are neither sorted nor filtered here, and
 * their ids serve as keys, so they must be unique.
 */
import type { BoardImprovement } from "@/api/records/progress";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Txt } from "@/ui/Txt";
import { ImprovementRow } from "./ImprovementRow";

type ImprovementsListProps = {
  /** In the order to show. */
  items: readonly BoardImprovement[];
  isLoading?: boolean;
  /** For moves of several players. */
  showPlayer?: boolean;
  maxRows?: number;
};

/** Higher scores and first entries on the public boards of the hard charts. */
export function ImprovementsList(props: ImprovementsListProps) {
  // Rows past `maxRows` are cut from the end without notice. `isLoading` changes just the text of
  // an empty list.
  const { items, isLoading, showPlayer, maxRows = 25 } = props;
  return (
    <Card eyebrow="IMPROVEMENTS">
      {!items.length && (
        <Txt kind="small" color="textMuted">
          {isLoading
            ? "Checking the boards…"
            : "No board movement recorded yet — improvements appear when the OVER Lv.20 boards move."}
        </Txt>
      )}
      {items.slice(0, maxRows).map((item) => (
        <QuietBoundary key={item.id}>
          <ImprovementRow item={item} showPlayer={showPlayer} />
        </QuietBoundary>
      ))}
      <Txt kind="caption" color="textDim">
        From the public OVER Lv.20 boards (top 300 per chart) — changes outside that window aren't
        visible. Top-50 slots are within what the boards can see.
      </Txt>
    </Card>
  );
}
