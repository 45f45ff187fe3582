import { lightTap } from "@/platform/haptics";
import { Press, type PressProps } from "@/ui/Press";

/** A tab's button: it can be felt as soon as the finger is on it. */
export function HapticTab(props: PressProps) {
  return <Press {...props} role="tab" onPressIn={lightTap} />;
}
