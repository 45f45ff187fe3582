import { ActivityIndicator } from "react-native";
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
  color?: string;
  /** The visible size. The touch target is at least 44 in any case. */
  box?: number;
  filled?: boolean;
};

export function IconButton(props: IconButtonProps) {
  const { icon, size = 22, color, box = touchSize, filled, style, ...rest } = props;
  const { theme } = useTheme();
  const ink = color ?? theme.text;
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
          backgroundColor: filled ? theme.surfaceMuted : undefined,
        },
        style,
      ]}
    >
      {rest.busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <IconSymbol name={icon} size={size} color={ink} />
      )}
    </Press>
  );
}
