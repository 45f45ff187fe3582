import type { ComponentProps } from "react";
import { InlineField } from "@/kit/admin/InlineField";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type CompactFieldProps<Value> = Omit<ComponentProps<typeof InlineField<Value>>, "label"> & {
  label: string;
  accessibilityLabel: string;
};

/** One figure of a row, with its name before it, that is changed in its place. */
export const CompactField = <Value,>({ label, ...field }: CompactFieldProps<Value>) => (
  <Row fill gap="s">
    <Txt kind="small" color="textMuted" aria-hidden>
      {label}
    </Txt>
    <Column fill>
      <InlineField keyboardType="decimal-pad" {...field} />
    </Column>
  </Row>
);
