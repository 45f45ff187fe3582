import { useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { InlineField } from "@/kit/admin/InlineField";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { saveRow, showSaved } from "./queries";
import { inPounds, poundsToPence, readBandSize, readStock } from "./rules";

const shown = (figure: unknown) => String(figure ?? "");

const figures = {
  price_pence: { label: "£", show: inPounds, read: poundsToPence },
  stock: { label: "stock", show: shown, read: readStock },
  max_items: { label: "max", show: shown, read: readBandSize },
};
type FigureName = keyof typeof figures;
type Figures = { [Name in FigureName]?: number };

type InlineFigureProps = {
  list: "products" | "shipping";
  row: Figures & { id?: Id | null };
  field: FigureName;
  accessibilityLabel: string;
};

/** One figure of a row, with its name before it, that is changed in its place. */
export function InlineFigure({ list, row, field, accessibilityLabel }: InlineFigureProps) {
  const client = useQueryClient();
  const { label, show, read } = figures[field];
  const id = row.id ?? "";
  const asChange = (value: number): Figures => ({ [field]: value });
  return (
    <Row fill gap="s">
      <Txt kind="small" color="textMuted" aria-hidden>
        {label}
      </Txt>
      <Column fill>
        <InlineField
          keyboardType="decimal-pad"
          accessibilityLabel={accessibilityLabel}
          name={`shop-${list}-${field}`}
          item={id}
          stored={show(row[field])}
          // The service couldn't tell which row without an id is meant.
          read={(text) => (id ? read(text) : undefined)}
          save={(value) => saveRow(list, id, asChange(value))}
          onSaved={(value) => showSaved(client, list, id, asChange(value))}
        />
      </Column>
    </Row>
  );
}
