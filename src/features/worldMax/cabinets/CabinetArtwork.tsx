/*
 * Shows a cabinet model either as a bundled picture or, when its code has none, as a simple
 * machine drawn from views. The code is lowered and looked up in pictures, and that lookup decides
 * between the two. Both forms share the frame style and put the caller's style last, so the caller
 * sets the size and can override the rest. The picture fills the frame and carries a small badge
 * that disappears where there is no room for it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Picture } from "@/platform/Picture";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import { brand, type Theme } from "@/ui/themes";

/**
 * The keys must be in lower case, since the lookup lowers the code first. The paths are written
 * out because the bundler resolves require only with a fixed string.
 */
const pictures: Record<string, number> = {
  lx: require("../../../../assets/cabinets/lx.webp"),
  tx: require("../../../../assets/cabinets/tx.webp"),
  cx: require("../../../../assets/cabinets/cx.webp"),
  fx: require("../../../../assets/cabinets/fx.webp"),
  sx: require("../../../../assets/cabinets/sx.webp"),
  gx: require("../../../../assets/cabinets/gx.webp"),
  dx: require("../../../../assets/cabinets/dx.webp"),
};

type CabinetArtworkProps = {
  code?: string | null;
  label?: string | null;
  /** It has no size of its own. */
  style?: StyleProp<ViewStyle>;
};

/** A cabinet model: its picture, or a plain machine with its name. */
export function CabinetArtwork({ code, label, style }: CabinetArtworkProps) {
  const styles = useThemedStyles(makeStyles);
  const key = String(code ?? "").toLowerCase();
  // Object.hasOwn keeps out inherited names: a plain lookup of "constructor" would find a function
  // and take it for a picture.
  if (!Object.hasOwn(pictures, key)) {
    // The name comes from the label alone. A code without a picture is not shown, so without a
    // label the machine reads "CABINET".
    return (
      <View style={[styles.frame, styles.drawn, style]}>
        <View style={styles.screen} />
        <View style={styles.deck} />
        <Txt kind="caption" weight="800" color="textDim" align="center" numberOfLines={1}>
          {label || "CABINET"}
        </Txt>
      </View>
    );
  }
  // The picture says nothing to a screen reader, so the frame carries the words: code "Lx" without
  // a label gives "Lx cabinet illustration".
  return (
    <View
      {...described(`${label || code || "Arcade"} cabinet illustration`)}
      style={[styles.frame, style]}
    >
      <Picture source={pictures[key] ?? 0} fadeMs={120} style={styles.picture} />
      <View style={styles.corner}>
        <View style={styles.start} />
        <View style={styles.badge}>
          <Txt color={brand.white} style={styles.mark} maxFontSizeMultiplier={1}>
            ILLUSTRATION
          </Txt>
        </View>
      </View>
    </View>
  );
}

/**
 * The empty start view holds the first line of the corner, because a flex item wraps only when
 * something stands before it. A badge wider than the frame less 14 then moves to the second line,
 * which the height of 13 and the hidden overflow cut off. Start, badge, corner and the mark's line
 * height must therefore keep the same 13.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    frame: { overflow: "hidden", borderRadius: radius.m, backgroundColor: theme.surface },
    picture: { width: "100%", height: "100%" },
    // In a small picture the badge wraps onto a second line, out of sight.
    corner: {
      position: "absolute",
      left: 7,
      right: 7,
      bottom: 7,
      height: 13,
      flexDirection: "row",
      flexWrap: "wrap",
      overflow: "hidden",
      pointerEvents: "none",
    },
    start: { height: 13 },
    badge: {
      flexShrink: 0,
      height: 13,
      paddingHorizontal: space.xs,
      borderRadius: radius.s / 2,
      backgroundColor: "rgba(5,8,6,0.72)",
    },
    mark: { fontSize: 7, lineHeight: 13, fontWeight: "900", letterSpacing: 1 },
    drawn: {
      alignItems: "center",
      justifyContent: "center",
      gap: 5,
      paddingHorizontal: space.xs,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.border,
    },
    screen: {
      width: "34%",
      height: "28%",
      borderWidth: 2,
      borderRadius: 3,
      borderColor: theme.textDim,
    },
    deck: { width: "52%", height: 5, backgroundColor: theme.textDim },
  });
