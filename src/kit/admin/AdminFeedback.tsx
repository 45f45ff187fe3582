import { useEffect, useRef } from "react";
import { View, type ViewInstance } from "react-native";
import { toast } from "@/platform/toast";
import { isInSight } from "@/ui/scrollIntoView";
import { Notice } from "@/ui/states";
import type { Ending } from "./useAdminWrites";

type AdminFeedbackProps = Ending & { onDismiss: () => void };

/**
 * How the last write of a panel has ended. An error is scrolled into view. A success leaves the page where it is, as the
 * next press may concern the row below.
 */
export function AdminFeedback({ error, message, onDismiss }: AdminFeedbackProps) {
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    if (message && view.current && !isInSight(view.current)) toast(message);
  }, [message]);
  const text = error || message;
  if (!text) return null;
  return (
    <View ref={view}>
      <Notice tone={error ? "error" : "success"} text={text} stay={!error} onDismiss={onDismiss} />
    </View>
  );
}
