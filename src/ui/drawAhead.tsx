import { View } from "react-native";

/** How far beyond the screen a list with this many rows renders. Phones keep up with the finger without this. */
export const useDrawAhead = (_rows: number): number | undefined => undefined;

/** Browsers skip the content of this element while it is off the screen. */
export const rest = (_element: unknown) => {};

/** The outer view of each row in a list that renders ahead. */
export const RestingRow = View;
