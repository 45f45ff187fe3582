/*
 * Stacks the rows it is given, each wrapped in a QuietBoundary of its own rather than all in one.
 */
import { Children, type ReactNode } from "react";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";

export const Podium = ({ children }: { children: ReactNode }) => (
  <Column gap="s">
    {Children.map(children, (row) => (
      <QuietBoundary>{row}</QuietBoundary>
    ))}
  </Column>
);
