import { useEffect, useState } from "react";
import { AccessibilityInfo } from "react-native";

/** Whether the phone is set to reduce motion. False until that is known. */
export function useReduceMotion() {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => undefined);
  }, []);
  return reduced;
}
