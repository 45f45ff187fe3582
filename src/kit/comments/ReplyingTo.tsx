/*
 * Puts whose comment is being answered beside a button that passes the press to `onCancel`; it
 * holds no state, so the caller must take it away.
 */
import { Button } from "@/ui/Button";
import { Outcome } from "@/ui/Outcome";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { authorName } from "../people/authorName";

type ReplyingToProps = { username: string; onCancel: () => void };

/** Above a composer that stays in its place: whom its text will answer. */
export function ReplyingTo({ username, onCancel }: ReplyingToProps) {
  // Both the visible line and `spoken` use this string, so they can't differ.
  const text = `Replying to ${authorName(username)}`;
  return (
    <Outcome spoken={text}>
      <Row gap="s" justify="space-between">
        <Txt kind="small" color="textMuted" numberOfLines={1} style={{ flexShrink: 1 }}>
          {text}
        </Txt>
        <Button
          small
          variant="text"
          label="Cancel"
          accessibilityLabel="Cancel reply"
          onPress={onCancel}
        />
      </Row>
    </Outcome>
  );
}
