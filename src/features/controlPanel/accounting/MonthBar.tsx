/*
 * Shows which month the books are open at, with arrows to its neighbours and a button for the
 * Excel export. The month's own record says where the arrows lead, so no dates are calculated
 * here; a press only reports the new key to the parent. The export runs as a write of its own,
 * whose pending state keeps the button busy and whose failure ends in a dialog.
 */
import type { AccountingMonth } from "@/api/records/accounting";
import { adminApi } from "@/api/registry";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { writtenDay, writtenMonth } from "@/lib/time/dates";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { notifyFailure } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useWrite } from "@/ui/useWrite";
import { downloadApiFile } from "./downloadApiFile";

export type MonthBarProps = {
  month: AccountingMonth["month"];
  onMonth: (key: string) => void;
  /** Away from the present month. */
  onThisMonth?: () => void;
};

/** Leads through the months, to where the service says, and hands out the workbook of all of them. */
export function MonthBar({ month, onMonth, onThisMonth }: MonthBarProps) {
  // `previous` and `next` are month keys, and an empty one disables its arrow. A day that
  // `writtenDay` can't write is shown as it came, and a missing one as a dash.
  const { key, from, to, previous, next } = month;
  const workbook = useWrite({
    name: "accounting-workbook",
    nowOrNever: true,
    // The path takes the venue but no month, so the arrows have no influence on what is
    // downloaded.
    mutationFn: () =>
      downloadApiFile(
        adminApi.accounting.exportPath(VENUE_SLUG),
        `${VENUE_SLUG}-accounting.xlsx`,
        "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
        "org.openxmlformats.spreadsheetml.sheet",
      ),
    // `downloadApiFile` throws for every status but 200, which is how a refused download gets
    // here, for instance as "Download failed (401)".
    onError: (error) => notifyFailure("Could not build the workbook", error),
  });
  return (
    <Card small>
      <Row gap="s">
        <IconButton
          icon="chevron.left"
          label="Previous month"
          disabled={!previous}
          onPress={() => onMonth(previous)}
        />
        <Column fill align="center">
          <Txt kind="title" align="center">
            {writtenMonth(key)}
          </Txt>
          <Txt kind="caption" color="textMuted" align="center">
            {[from, to].map((day) => writtenDay(day) ?? day ?? "—").join(" – ")}
          </Txt>
        </Column>
        <IconButton
          icon="chevron.right"
          label="Next month"
          disabled={!next}
          onPress={() => onMonth(next)}
        />
      </Row>
      <Row wrap gap="s" justify="center">
        {onThisMonth && <Button small variant="quiet" label="This month" onPress={onThisMonth} />}
        <Button
          small
          variant="secondary"
          icon="square.and.arrow.up"
          label="Excel"
          busy={workbook.isPending}
          busyLabel="Building…"
          onPress={() => workbook.write()}
        />
      </Row>
    </Card>
  );
}
