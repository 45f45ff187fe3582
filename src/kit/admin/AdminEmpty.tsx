import { StyleSheet } from "react-native";
import { Txt } from "@/ui/Txt";

/** Says that there is nothing to list. */
export const AdminEmpty = ({ children }: { children: string }) => (
  <Txt kind="small" color="textDim" align="center" style={styles.text}>
    {children}
  </Txt>
);

const styles = StyleSheet.create({ text: { paddingVertical: 32 } });
