import { useQueryClient } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import { InlineField } from "@/kit/admin/InlineField";
import { inPounds } from "@/lib/money";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { fetchers, saveRow, showSaved } from "./queries";
import { leadingPence, readBandSize, readStock } from "./rules";

const shown = (figure: unknown) => String(figure ?? "");

const figures = {
  price_pence: { label: "£", show: inPounds, read: leadingPence },
  stock: { label: "stock", show: shown, read: readStock },
  max_items: { label: "max", show: shown, read: readBandSize },
};
type FigureName = keyof typeof figures;
type Figures = { [Name in FigureName]?: number };

type FigureRow = Figures & { id?: Id | null };

type InlineFigureProps = {
  list: "products" | "shipping";
  row: FigureRow;
  field: FigureName;
  accessibilityLabel: string;
};

/** One figure of a row, with its name before it, that is changed in its place. */
export function InlineFigure({ list, row, field, accessibilityLabel }: InlineFigureProps) {
  const client = useQueryClient();
  const { label, show, read } = figures[field];
  const id = row.id ?? "";
  const asChange = (value: number): Figures => ({ [field]: value });
  /** Cards are sold meanwhile, and a colleague may have set another price. */
  async function readNow() {
    const rows: readonly FigureRow[] = (await fetchers[list]()).rows;
    return show((rows.find((each) => isSameId(each.id, id)) ?? row)[field]);
  }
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
          present={readNow}
          // The service couldn't tell which row without an id is meant. An emptied field is no 0.
          read={(text) => (id && /\d/.test(text) ? read(text) : undefined)}
          save={(value) => saveRow(list, id, asChange(value))}
          onSaved={(value) => showSaved(client, list, id, asChange(value))}
        />
      </Column>
    </Row>
  );
}
