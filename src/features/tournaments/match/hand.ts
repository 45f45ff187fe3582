import { useWindowDimensions, type ViewStyle } from "react-native";
import { clamp } from "@/lib/numbers";

/** How far a card lies over its neighbours, on each side. */
export const overlap = 8;

/** Five cards fill the width of the phone. */
export function useCardWidth() {
  const room = Math.min(useWindowDimensions().width, 620) - 28;
  return clamp(Math.floor(((room + 64) / 5) * 0.88), 58, 92);
}

/** How a card lies in the hand. */
export function placeInHand(index: number, count: number) {
  const fromMiddle = index - (count - 1) / 2;
  return { turn: fromMiddle * 4.6, drop: Math.abs(fromMiddle) * 4 };
}

export const handRow: ViewStyle = {
  flexDirection: "row",
  justifyContent: "center",
  paddingVertical: overlap,
};
