import { Pressable, StyleSheet, View, type ViewStyle } from "react-native";

type BackdropProps = {
  onPress?: () => void;
  /** Makes it a button for screen readers. */
  label?: string;
  color?: ViewStyle["backgroundColor"];
};

/**
 * Fills its parent and takes the taps beside the content. Without a label it isn't focusable in the browser: nobody would
 * know that Enter closes the overlay.
 */
export function Backdrop({ onPress, label, color }: BackdropProps) {
  const style = [StyleSheet.absoluteFill, { backgroundColor: color }];
  const isWeb = process.env.EXPO_OS === "web";
  if (isWeb && !label) {
    return <View {...{ onClick: onPress }} style={style} />;
  }
  return (
    <Pressable
      accessible={!!label}
      accessibilityLabel={label}
      role={label ? "button" : undefined}
      // A screen reader on a phone presses only what is focusable. Else it touches the middle, where the content lies.
      tabIndex={isWeb || !label ? -1 : 0}
      onPress={onPress}
      style={style}
    />
  );
}
