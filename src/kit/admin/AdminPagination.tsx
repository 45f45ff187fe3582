/*
 * Shows the current page between two buttons that lead to its neighbours. The page itself is held
 * by the parent: a press reports the wanted number, then scrolls to the element around the row.
 */
import { useRef } from "react";
import type { ViewInstance } from "react-native";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { Txt } from "@/ui/Txt";

type AdminPaginationProps = {
  /** From 1. */
  page: number;
  totalPages: number;
  onChange: (page: number) => void;
  disabled?: boolean;
};

/** Leads through a list page by page, each time to its head. Nothing where there is only one. */
export function AdminPagination({ page, totalPages, onChange, disabled }: AdminPaginationProps) {
  const row = useRef<ViewInstance>(null);
  const turn = (to: number) => {
    onChange(to);
    // The list is whatever directly holds this row, so the row has to be placed right inside the
    // element whose head should come into view.
    const list = row.current?.parentElement;
    if (list) scrollTo(list, space.l);
  };
  // Zero pages count as nothing to turn, too. This has to stay below useRef, as hooks must run in
  // the same order at each render.
  if (totalPages <= 1) return null;
  return (
    <Row ref={row} gap="m" justify="flex-end">
      <Button
        small
        variant="secondary"
        icon="chevron.left"
        label="Previous"
        disabled={disabled || page <= 1}
        onPress={() => turn(page - 1)}
      />
      <Txt kind="small" weight="700" color="textMuted" tabular>
        {page} / {totalPages}
      </Txt>
      <Button
        small
        variant="secondary"
        icon="chevron.right"
        label="Next"
        disabled={disabled || page >= totalPages}
        onPress={() => turn(page + 1)}
      />
    </Row>
  );
}
