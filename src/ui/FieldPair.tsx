import { Children, type ReactNode } from "react";
import { Column, Row } from "./Row";

/** Short fields beside each other. They stay on one line where a label takes two. */
export const FieldPair = ({ children }: { children: ReactNode }) => (
  <Row gap="m" align="flex-end">
    {Children.map(children, (field) => (
      <Column fill>{field}</Column>
    ))}
  </Row>
);
