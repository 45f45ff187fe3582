import type { ViewStyle } from "react-native";
import { space } from "@/ui/scale";

/** Around a small button in the heading of a card, which stays as high as its text. */
export const headButton: ViewStyle = { marginVertical: -space.s };
