import { useEffect, useEffectEvent, useRef } from "react";
import { AccessibilityInfo, View, type ViewInstance, type ViewProps } from "react-native";
import { unanswered } from "@/api/lostAnswers";
import { showOutcome } from "./scrollIntoView";

/** Has the phone's screen reader announce a text. Does nothing in browsers, which announce elements by their role. */
export function useAnnouncement(text: string) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}

type OutcomeProps = ViewProps & {
  /** The text inside, for the phone's screen reader. */
  spoken: string;
  isError?: boolean;
  /** Doesn't scroll to it. For results that nobody's press has caused, such as a failed refresh. */
  stay?: boolean;
};

/** Wraps a result or an error: announces it to screen readers and scrolls it into view. */
export function Outcome({ spoken, isError, stay, ...rest }: OutcomeProps) {
  const view = useRef<ViewInstance>(null);
  useAnnouncement(spoken);
  const show = useEffectEvent(() => {
    // That something was sent before the page was opened isn't the result of a press either.
    const isOld = spoken.includes(unanswered.message);
    if (!stay && !isOld && view.current) showOutcome(view.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new text is a new result
  useEffect(show, [spoken]);
  return <View {...rest} ref={view} role={isError ? "alert" : "status"} />;
}
