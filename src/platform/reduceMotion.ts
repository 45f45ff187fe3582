import { useEffect, useState } from "react";
import { AccessibilityInfo } from "react-native";

/** Whether the phone's owner has asked for less movement. Asked once; until the answer is there, no. */
export function useReduceMotion() {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => undefined);
  }, []);
  return reduced;
}
