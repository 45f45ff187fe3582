/*
 * Renders the small button that opens the content menu for the target it is given. It keeps no
 * open state: the target goes to the moderation provider, and the sheet at the root shows it.
 */
import type { StyleProp, ViewStyle } from "react-native";
import type { Color } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press, type PressProps } from "@/ui/Press";
import { space } from "@/ui/scale";
import { useContentModeration } from "./ModerationProvider";
import type { ReportTarget } from "./reportTarget";

type ContentMenuButtonProps = {
  target: ReportTarget;
  size?: number;
  color?: Color;
  style?: StyleProp<ViewStyle>;
  hitSlop?: PressProps["hitSlop"];
  accessibilityLabel?: string;
};

/** The "…" next to everything that people write. */
export function ContentMenuButton(props: ContentMenuButtonProps) {
  const { target, size = 18, color = "textMuted", style, hitSlop = 10 } = props;
  // Taken from the narrow content context on purpose. With useModeration, every such button in a
  // list would render again whenever a menu or report opens or closes.
  const { openContentMenu } = useContentModeration();
  return (
    <Press
      label={props.accessibilityLabel ?? "More options"}
      dim={0.6}
      hitSlop={hitSlop}
      style={[{ padding: space.xs, alignItems: "center", justifyContent: "center" }, style]}
      onPress={(event) => {
        // The card below would open too.
        event.stopPropagation();
        openContentMenu(target);
      }}
    >
      <IconSymbol name="ellipsis" size={size} color={color} />
    </Press>
  );
}
