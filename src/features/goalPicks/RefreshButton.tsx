/*
 * Calls the parent as soon as it is pressed, then turns its icon once in 600 ms and takes no
 * further press until the turn is over.
 */
import { useState } from "react";
import { Animated, Easing } from "react-native";
import { nativeDriver } from "@/platform/animation";
import { IconButton } from "@/ui/IconButton";

type RefreshButtonProps = { disabled: boolean; onPress: () => void };

/** Its icon turns once with each press. */
export function RefreshButton({ disabled, onPress }: RefreshButtonProps) {
  // Made once by the initializer, so a render in mid-turn goes on with the same value.
  const [turn] = useState(() => new Animated.Value(0));
  const [rotate] = useState(() =>
    turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] }),
  );
  const [spinning, setSpinning] = useState(false);
  const refresh = () => {
    onPress();
    setSpinning(true);
    Animated.timing(turn, {
      toValue: 1,
      duration: 600,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start(() => {
      // Back to 0 for the next press, or the next turn would run from 1 to 1 and show nothing. No
      // jump is seen, as 360 and 0 degrees look alike.
      turn.setValue(0);
      setSpinning(false);
    });
  };
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <IconButton
        icon="arrow.up"
        label="Refresh picks"
        box={36}
        disabled={disabled || spinning}
        onPress={refresh}
      />
    </Animated.View>
  );
}
