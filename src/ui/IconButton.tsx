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
      <IconSymbol name={icon} size={size} color={color ?? theme.text} />
    </Press>
  );
}
