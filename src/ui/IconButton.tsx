import { ActivityIndicator } from "react-native";
import { type Color, colorOf } from "./colors";
import type { IconName } from "./glyphs";
import { IconSymbol } from "./IconSymbol";
import { Press, type PressProps } from "./Press";
import { radius, touchSize } from "./scale";
import { useTheme } from "./theme";

type IconButtonProps = Omit<PressProps, "children" | "label"> & {
  icon: IconName;
  /** Accessibility label, since there is no text on it. */
  label: string;
  size?: number;
  color?: Color;
  /** The visible size. The touch target is at least 44 in any case. */
  box?: number;
  filled?: boolean;
  /** Small and white on a dark ground of its own, whatever the picture below it. */
  onPicture?: boolean;
};

export function IconButton(props: IconButtonProps) {
  const { icon, onPicture, color, filled, style, ...given } = props;
  const { size = onPicture ? 18 : 22, box = onPicture ? 32 : touchSize, ...rest } = given;
  const { theme } = useTheme();
  const ink = color ?? (onPicture ? "#ffffff" : "text");
  const ground = filled ? theme.surfaceMuted : undefined;
  return (
    <Press
      hitSlop={Math.max(0, (touchSize - box) / 2)}
      {...rest}
      style={[
        {
          width: box,
          height: box,
          alignItems: "center",
          justifyContent: "center",
          borderRadius: radius.full,
          opacity: props.disabled ? 0.4 : 1,
          backgroundColor: onPicture ? "rgba(0,0,0,0.55)" : ground,
        },
        style,
      ]}
    >
      {rest.busy ? (
        <ActivityIndicator size="small" color={colorOf(theme, ink)} />
      ) : (
        <IconSymbol name={icon} size={size} color={ink} />
      )}
    </Press>
  );
}
