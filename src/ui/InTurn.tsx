import { Children, isValidElement, type ReactNode } from "react";
import { QuietBoundary } from "./QuietBoundary";
import { useFirstRows } from "./useFirstRows";

type InTurnProps = {
  /** How many are drawn at once: what a screen shows. */
  first?: number;
  /** The others may follow. */
  ready?: boolean;
  children: ReactNode;
};

/**
 * `useFirstRows` around the blocks of a page or the rows of a list, each in a `QuietBoundary`. Another choice of rows
 * takes another `key`.
 */
export const InTurn = ({ first, ready, children }: InTurnProps) =>
  useFirstRows(Children.toArray(children).filter(isValidElement), first, ready).map((row) => (
    <QuietBoundary key={row.key}>{row}</QuietBoundary>
  ));
