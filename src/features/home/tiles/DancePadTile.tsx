/*
 * Draws one navigation tile: a small dance pad with an icon on it and a label beside it, on a dark
 * face with a tint of the tile's accent. Press and hover states are held here and passed down,
 * because the border, the gradient and the pad glyph each react to them. A press opens the tile's
 * path.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { openPath } from "@/shell/openPath";
import { thin } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { brand } from "@/ui/themes";
import { useHover } from "@/ui/useHover";
import { PadGlyph } from "./PadGlyph";

export type DancePadTileProps = {
  label: string;
  href: string;
  icon: IconName;
  accent: `#${string}`;
};

/**
 * One size for the glyph and its box, so that the icon laid over the box lands on the middle of
 * the pad.
 */
const padSize = 20;

/** Opens a page. Dark in every theme, as its colours need. */
export function DancePadTile({ label, href, icon, accent }: DancePadTileProps) {
  const { themeKey } = useTheme();
  // Kept as state since parts inside the pressable change too, not just its outer style.
  const [pressed, setPressed] = useState(false);
  const { hovered, hoverProps } = useHover();
  const isLight = themeKey === "light";
  // How opaque the accent is where the gradient starts. A press outranks a hover and the two do
  // not add up: in the light theme a pressed tile has 0.42 + 0.14 = 0.56, and in another theme a
  // hovered one has 0.16 + 0.08 = 0.24.
  const strength = (isLight ? 0.42 : 0.16) + (pressed ? 0.14 : hovered ? 0.08 : 0);
  // The dark end of the gradient. It is nearly opaque in the light theme, where the accent at the
  // other end is stronger as well.
  const end = isLight ? "rgba(7,17,13,0.94)" : "rgba(5,10,8,0.55)";
  return (
    <Press
      role="link"
      label={label}
      dim={1}
      onPress={() => openPath(href)}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      {...hoverProps}
      style={[
        styles.tile,
        { boxShadow: `0 5px 10px ${thin(accent, 0.25)}` },
        hovered && styles.raised,
        pressed && styles.pressed,
      ]}
    >
      <View
        style={[
          styles.face,
          {
            borderColor: thin(accent, pressed ? 0.62 : hovered ? 0.55 : 0.4),
            backgroundImage: `linear-gradient(120deg, ${thin(accent, strength)} 8%, ${end} 92%)`,
          },
        ]}
      >
        <View style={styles.pad}>
          <PadGlyph accent={accent} size={padSize} lit={pressed || hovered} />
          <View style={styles.icon}>
            <IconSymbol name={icon} size={11} color="#FFFFFF" />
          </View>
        </View>
        <Txt
          color="#FFFFFF"
          weight="800"
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
          style={styles.label}
        >
          {label}
        </Txt>
      </View>
    </Press>
  );
}

/**
 * Both raised and pressed set transform, and the later style replaces the earlier one whole. A
 * tile that is hovered and pressed is therefore scaled to 0.96 but not lifted.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, minWidth: 0, borderRadius: radius.m },
  raised: { transform: [{ translateY: -2 }] },
  pressed: { transform: [{ scale: 0.96 }] },
  face: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.xxs,
    minHeight: 42,
    paddingVertical: space.s,
    paddingHorizontal: space.xxs,
    borderWidth: 1,
    borderRadius: radius.m,
    overflow: "hidden",
    // The gradient is translucent.
    backgroundColor: brand.charcoal,
  },
  pad: { width: padSize, height: padSize },
  icon: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  label: {
    flexShrink: 1,
    fontSize: 9.5,
    lineHeight: 13,
    textShadowColor: "rgba(0,0,0,0.4)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
