import type { TextStyle } from "react-native";

/** For texts that are copied into programs. */
export const mono: TextStyle = { fontFamily: "monospace" };
