import type { ReactNode } from "react";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

type ToolRowsProps<Tool> = {
  /** What one of them is called. */
  noun: string;
  tools: readonly Tool[];
  /** Said in place of an empty list. */
  empty: string;
  onChange: (tools: Tool[]) => void;
  /** The fields of one, which is counted from 1. */
  children: (tool: Tool, number: number, change: (part: Partial<Tool>) => void) => ReactNode;
};

/** A list of a few small forms, each of which can be removed. */
export function ToolRows<Tool extends { _key: string }>(props: ToolRowsProps<Tool>) {
  const { noun, tools, empty, onChange, children } = props;
  if (!tools.length) return <AdminEmpty>{empty}</AdminEmpty>;
  return (
    <>
      {tools.map((tool, index) => (
        <AdminSubsection key={tool._key}>
          {children(tool, index + 1, (part) => onChange(tools.with(index, { ...tool, ...part })))}
          <Row justify="flex-end">
            <Button
              small
              variant="quiet"
              icon="trash"
              label="Remove"
              accessibilityLabel={`Remove ${noun} ${index + 1}`}
              onPress={() => onChange(tools.toSpliced(index, 1))}
            />
          </Row>
        </AdminSubsection>
      ))}
      <Txt kind="small" color="textMuted">{`A ${noun} with an empty field isn't saved.`}</Txt>
    </>
  );
}
