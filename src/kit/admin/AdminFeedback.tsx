import { useEffect, useRef } from "react";
import { View, type ViewInstance } from "react-native";
import { toast } from "@/platform/toast";
import { useAnnouncement } from "@/ui/Outcome";
import { isInSight } from "@/ui/scrollIntoView";
import { Notice } from "@/ui/states";
import type { Ending } from "./useAdminWrites";

type AdminFeedbackProps = Ending & {
  /** It shows by itself what was done: a success is only spoken, unless the list can’t be read. */
  list?: { isError: boolean };
  onDismiss: () => void;
};

/**
 * How the last write of a panel has ended. An error is scrolled into view. A success leaves the page where it is, as the
 * next press may concern the row below, unless the form that was above that row is gone.
 */
export function AdminFeedback({ error, hasClosed, list, onDismiss, ...rest }: AdminFeedbackProps) {
  const view = useRef<ViewInstance>(null);
  useAnnouncement((list && rest.message) || "");
  const message = list && !list.isError ? undefined : rest.message;
  useEffect(() => {
    if (message && !hasClosed && view.current && !isInSight(view.current)) toast(message);
  }, [message, hasClosed]);
  const text = error || message;
  if (!text) return null;
  return (
    <View ref={view}>
      <Notice
        tone={error ? "error" : "success"}
        text={text}
        stay={!error && !hasClosed}
        onDismiss={onDismiss}
      />
    </View>
  );
}
