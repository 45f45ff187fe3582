import { StyleSheet, View } from "react-native";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

type SquareJacketProps = { url: string | null | undefined; size: number };

/** A song's picture; an empty square in place of a missing one, so that the titles stay in line. */
export function SquareJacket({ url, size }: SquareJacketProps) {
  const { theme } = useTheme();
  const source = resolveJacketSource(url);
  const shape = { width: size, height: size, borderRadius: radius.s };
  return source ? (
    <Picture source={source} style={shape} />
  ) : (
    <View
      style={[
        shape,
        {
          borderWidth: StyleSheet.hairlineWidth,
          borderColor: theme.borderStrong,
          backgroundColor: theme.surface,
        },
      ]}
    />
  );
}
