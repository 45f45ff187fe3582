import { Children, type ReactNode } from "react";
import { useFirstRows } from "./useFirstRows";

type InTurnProps = {
  /** How many are drawn at once: what a screen shows. */
  first?: number;
  /** The others may follow. */
  ready?: boolean;
  children: ReactNode;
};

/** `useFirstRows` around the blocks of a page or the rows of a list. Another choice of rows takes another `key`. */
export const InTurn = ({ first, ready, children }: InTurnProps) =>
  useFirstRows(Children.toArray(children), first, ready);
