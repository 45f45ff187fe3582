import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Notice } from "@/ui/states";

type AdminFeedbackProps = { error?: string; message?: string; onDismiss: () => void };

/** How the last write of a panel has ended. An error is scrolled into view: it may concern a row far below. */
export function AdminFeedback({ error, message, onDismiss }: AdminFeedbackProps) {
  const text = error || message;
  if (!text) return null;
  return (
    <Row gap="s">
      <Column fill>
        <Notice tone={error ? "error" : "success"} text={text} stay={!error} />
      </Column>
      <IconButton icon="xmark" label="Dismiss" size={18} onPress={onDismiss} />
    </Row>
  );
}
