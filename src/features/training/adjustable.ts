import type { AccessibilityActionEvent, KeyDownEvent } from "react-native";

const actions = [{ name: "increment" }, { name: "decrement" }];

/** By action and by key. */
const steps: Readonly<Record<string, number>> = {
  increment: 1,
  ArrowRight: 1,
  ArrowUp: 1,
  End: Number.POSITIVE_INFINITY,
  decrement: -1,
  ArrowLeft: -1,
  ArrowDown: -1,
  Home: Number.NEGATIVE_INFINITY,
};

/** Makes a view a slider for screen readers and keyboards. A step may be infinite: then it leads to the end. */
export const adjustable = (label: string, onStep: (step: number) => void) => ({
  accessible: true,
  role: "slider" as const,
  // Android tells the value after a step only for this name of the role.
  accessibilityRole: "adjustable" as const,
  "aria-label": label,
  accessibilityActions: actions,
  onAccessibilityAction({ nativeEvent }: AccessibilityActionEvent) {
    const step = steps[nativeEvent.actionName];
    if (step) onStep(step);
  },
  tabIndex: 0 as const,
  onKeyDown(event: KeyDownEvent) {
    const step = steps[event.nativeEvent.key];
    if (!step) return;
    // Or the page would scroll as well.
    event.preventDefault();
    onStep(step);
  },
});
