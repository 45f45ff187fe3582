import type { ShoeCatalogEntry } from "@/api/records/shoes";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type ShoeNameProps = {
  shoe: ShoeCatalogEntry;
  /** The maximum for each text. */
  lines?: number;
};

/** A pair's make, model and colours, in a column. */
export function ShoeName({ shoe, lines = 1 }: ShoeNameProps) {
  return (
    <Column fill>
      <Txt kind="eyebrow" color="textDim" numberOfLines={lines}>
        {shoe.make?.toUpperCase()}
      </Txt>
      <Txt kind="label" numberOfLines={lines}>
        {shoe.model}
      </Txt>
      {!!shoe.colorway && (
        <Txt kind="small" color="textMuted" numberOfLines={lines}>
          {shoe.colorway}
        </Txt>
      )}
    </Column>
  );
}
