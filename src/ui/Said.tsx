import { StyleSheet, View } from "react-native";
import { described } from "./spoken";

/** Words for screen readers only, among those that are drawn. */
export const Said = ({ words }: { words: string }) => (
  <View {...described(words)} style={styles.unseen} />
);

const styles = StyleSheet.create({
  unseen: { position: "absolute", width: 1, height: 1, pointerEvents: "none" },
});
