import { type ReactNode, useDeferredValue } from "react";

/**
 * Draws what takes long in short steps, between which the app scrolls and answers presses. Goes around what a component
 * shows of its data, not around the component that reads it: news from a store is drawn in one go.
 */
export const Unhurried = ({ children }: { children: ReactNode }) =>
  useDeferredValue(children, null);
