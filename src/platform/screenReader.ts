import { AccessibilityInfo } from "react-native";

/** Whether what is shown is read aloud: nothing moves on by itself then. */
export const isReadAloud = () => AccessibilityInfo.isScreenReaderEnabled().catch(() => false);
