import type { StyleProp, ViewStyle } from "react-native";

type CabinetArtworkProps = {
  code?: string | null;
  label?: string | null;
  style?: StyleProp<ViewStyle>;
};

export const CabinetArtwork = (_: CabinetArtworkProps) => null;
