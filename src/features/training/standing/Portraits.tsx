import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { LandscapePoint } from "@/api/records/training";
import { Picture } from "@/platform/Picture";
import { colorOf } from "@/ui/colors";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";

type PortraitsProps = { dots: readonly { point: LandscapePoint; x: number; y: number }[] };

/** The players' pictures over their dots, which still show where a picture fails to load. */
export function Portraits({ dots }: PortraitsProps) {
  const { theme } = useTheme();
  return dots.map(({ point, x, y }) => {
    const source = fullImageUrl(point.avatar_url);
    if (!source) return null;
    const isOwn = point.is_current_user;
    const size = isOwn ? 20 : 14;
    return (
      <View
        key={point.username}
        style={[
          styles.frame,
          {
            left: x - size / 2,
            top: y - size / 2,
            width: size,
            height: size,
            borderWidth: isOwn ? 1.5 : StyleSheet.hairlineWidth,
            borderColor: isOwn ? colorOf(theme, "accent") : theme.borderStrong,
          },
        ]}
      >
        <Picture source={source} fadeMs={120} style={styles.picture} />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  frame: { position: "absolute", overflow: "hidden", borderRadius: radius.full },
  picture: { width: "100%", height: "100%" },
});
