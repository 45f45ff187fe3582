/*
 * Shows whom the administrator is writing with: picture, title, a mark if the account is verified,
 * and below it the linked member, if there is one. All of it is derived from `thread`, and it can
 * be drawn before that is loaded.
 */
import { StyleSheet } from "react-native";
import type { InstagramThread } from "@/api/records/instagram";
import { authorName } from "@/kit/people/authorName";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { InstagramAvatar } from "./InstagramAvatar";
import { customerTitle } from "./rules";

/** Whom the conversation is with, in the page's header. */
export function InstagramHeader({ thread }: { thread: InstagramThread | undefined }) {
  // Without a thread this is "Instagram customer". The avatar gets the same text as its label.
  const title = customerTitle(thread);
  const member = thread?.linked_user;
  return (
    <Row gap="s" style={styles.shrink}>
      <InstagramAvatar profilePictureUrl={thread?.profile_picture_url} label={title} size={30} />
      <Column style={styles.shrink}>
        <Row gap="xs">
          <Txt kind="heading" numberOfLines={1} style={styles.shrink}>
            {title}
          </Txt>
          {!!thread?.is_verified && (
            <IconSymbol name="checkmark.circle.fill" size={13} color="skill" />
          )}
        </Row>
        <Txt kind="caption" color="textMuted" numberOfLines={1}>
          {member
            ? `Instagram · ${authorName(member.username)} on Tavoro`
            : "Instagram · shared admin inbox"}
        </Txt>
      </Column>
    </Row>
  );
}

/**
 * Row, column and title may all shrink, so that a long name is cut to its one line and doesn't
 * push the rest aside.
 */
const styles = StyleSheet.create({ shrink: { flexShrink: 1, minWidth: 0 } });
