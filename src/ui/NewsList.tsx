import { type ReactElement, useState } from "react";
import { useIsInFront } from "./InFront";
import { LongList, type LongListProps } from "./LongList";

type Edge = "start" | "end";

type NewsListProps<Item> = Omit<
  LongListProps<unknown>,
  "ref" | "gap" | "data" | "renderItem" | "keyExtractor" | "getItemType"
> & {
  data: readonly Item[] | undefined;
  renderItem: (row: { item: Item }) => ReactElement | null;
  keyExtractor: (item: Item) => string;
  getItemType?: (item: Item) => string;
};

const isEdge = (row: unknown): row is Edge => typeof row === "string";

/**
 * A long list whose new entries come in at its top while somebody reads further down. It keeps its first visible row in
 * place: at the very top that is an empty one, so new entries appear below it. It searches for that row only when the
 * number of rows has changed, which a refresh may not do: so another empty row at the end comes and goes.
 */
export function NewsList<Item extends object>(props: NewsListProps<Item>) {
  const { data, renderItem, keyExtractor, getItemType, ...rest } = props;
  const edged = (withEnd: boolean) => ({
    data,
    withEnd,
    rows: data?.length ? ["start" as const, ...data, ...(withEnd ? ["end" as const] : [])] : [],
  });
  const [shown, setShown] = useState(() => edged(false));
  // Android stops holding the place once the page is out of the window.
  const isInFront = useIsInFront();
  if (shown.data !== data && isInFront) setShown(edged(!shown.withEnd));
  return (
    <LongList<Item | Edge>
      {...rest}
      data={shown.rows}
      keyExtractor={(row) => (isEdge(row) ? row : keyExtractor(row))}
      getItemType={(row) => (isEdge(row) ? "edge" : getItemType?.(row))}
      renderItem={({ item }) => (isEdge(item) ? null : renderItem({ item }))}
      maintainVisibleContentPosition={{ disabled: false }}
    />
  );
}
