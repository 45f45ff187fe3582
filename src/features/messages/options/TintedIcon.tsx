/*
 * Puts an icon into a `TintedBox` and draws it in the ink of the same colour that tints the box,
 * so the two match. The icon's size stays 20 whatever `size` the box gets.
 */
import { markOf } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { useTheme } from "@/ui/theme";
import { TintedBox, type TintedBoxProps } from "./TintedBox";

type TintedIconProps = Omit<TintedBoxProps, "children"> & { icon: IconName };

export function TintedIcon({ icon, ...box }: TintedIconProps) {
  const { theme } = useTheme();
  return (
    <TintedBox {...box}>
      <IconSymbol name={icon} size={20} color={markOf(theme, box.color).ink} />
    </TintedBox>
  );
}
