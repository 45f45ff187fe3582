import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type AdminPaginationProps = {
  /** From 1. */
  page: number;
  totalPages: number;
  onChange: (page: number) => void;
  disabled?: boolean;
};

/** Leads through a list page by page. Nothing where there is only one. */
export function AdminPagination({ page, totalPages, onChange, disabled }: AdminPaginationProps) {
  if (totalPages <= 1) return null;
  return (
    <Row gap="m" justify="flex-end">
      <Button
        small
        variant="secondary"
        icon="chevron.left"
        label="Previous"
        disabled={disabled || page <= 1}
        onPress={() => onChange(page - 1)}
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
        onPress={() => onChange(page + 1)}
      />
    </Row>
  );
}
