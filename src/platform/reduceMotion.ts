import { useEffect, useState } from "react";
import { AccessibilityInfo } from "react-native";

let lastKnown = false;

async function readSetting() {
  lastKnown = await AccessibilityInfo.isReduceMotionEnabled().catch(() => lastKnown);
  return lastKnown;
}

// Known before anything moves that begins moving as soon as it shows.
void readSetting();

/** Whether the phone is set to reduce motion. */
export function useReduceMotion() {
  const [reduced, setReduced] = useState(lastKnown);
  useEffect(() => void readSetting().then(setReduced), []);
  return reduced;
}
