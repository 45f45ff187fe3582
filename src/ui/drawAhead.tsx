import { View } from "react-native";

/** How far beyond the screen a list of so many rows is drawn. A phone keeps up with the finger by itself. */
export const useDrawAhead = (_rows: number): number | undefined => undefined;

/** The outer view of a row in a list that is drawn ahead. */
export const RestingRow = View;
