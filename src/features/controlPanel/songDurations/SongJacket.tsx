import { StyleSheet, View } from "react-native";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type SongJacketProps = { url: string | undefined; size?: number; missing?: string };

/** A song's picture, cropped to a square. */
export function SongJacket({ url, size = 58, missing }: SongJacketProps) {
  const { theme } = useTheme();
  const source = resolveJacketSource(url);
  const shape = { width: size, height: size, borderRadius: radius.s };
  if (source) return <Picture source={source} style={shape} />;
  return (
    <View style={[shape, styles.empty, { borderColor: theme.borderStrong }]}>
      {missing && (
        <Txt kind="caption" color="textDim" align="center" maxFontSizeMultiplier={1.1}>
          {missing}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: "center", justifyContent: "center", borderWidth: 1 },
});
