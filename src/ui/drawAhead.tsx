import { View } from "react-native";

/** How far beyond the screen a list with this many rows renders. Phones keep up with the finger without this. */
export const useDrawAhead = (_rows: number): number | undefined => undefined;

/** The outer view of each row in a list that renders ahead. */
export const RestingRow = View;
