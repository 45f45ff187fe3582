import { lightTap } from "@/platform/haptics";
import { Press, type PressProps } from "@/ui/Press";

/** A tab button with haptic feedback on touch. */
export function HapticTab(props: PressProps) {
  return <Press {...props} role="tab" onPressIn={lightTap} />;
}
