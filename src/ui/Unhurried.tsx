import { type ReactNode, useDeferredValue } from "react";

type UnhurriedProps = {
  /** Draws its first content at once. On a page that has just opened, it would begin anew with each answer that arrives. */
  exceptFirst?: boolean;
  children: ReactNode;
};

/**
 * Draws what takes long in short steps, between which the app scrolls and answers presses. Goes around what a component
 * shows of its data, not around the component that reads it: news from a store is drawn in one go.
 */
export const Unhurried = ({ exceptFirst, children }: UnhurriedProps) =>
  useDeferredValue(children, exceptFirst ? children : null);
