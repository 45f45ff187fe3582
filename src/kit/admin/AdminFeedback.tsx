import { useEffect, useRef } from "react";
import { Dimensions, type ViewInstance } from "react-native";
import { toast } from "@/platform/toast";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Notice } from "@/ui/states";

type AdminFeedbackProps = { error?: string; message?: string; onDismiss: () => void };

/**
 * How the last write of a panel has ended. An error is scrolled into view. A success leaves the page where it is, as the
 * next press may concern the row below.
 */
export function AdminFeedback({ error, message, onDismiss }: AdminFeedbackProps) {
  const view = useRef<ViewInstance>(null);
  useEffect(() => {
    if (!message) return;
    view.current?.measureInWindow((_x, top, _width, height) => {
      const isOutOfSight = top + height < 0 || top > Dimensions.get("window").height;
      if (isOutOfSight) toast(message);
    });
  }, [message]);
  const text = error || message;
  if (!text) return null;
  return (
    <Row ref={view} gap="s">
      <Column fill>
        <Notice tone={error ? "error" : "success"} text={text} stay={!error} />
      </Column>
      <IconButton icon="xmark" label="Dismiss" size={18} onPress={onDismiss} />
    </Row>
  );
}
