import type { ReactNode } from "react";
import { Row } from "./Row";

/** `StatTile`s, two or more in a row. What is left over fills the last one. */
export const StatGrid = ({ children }: { children: ReactNode }) => (
  <Row wrap gap="s" align="stretch">
    {children}
  </Row>
);
