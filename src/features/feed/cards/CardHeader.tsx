/*
 * Draws the top of a feed card: avatar, name, age and whatever the card adds beside the name, such
 * as a verb. Avatar and name share one press handler, which leads to the player's profile if there
 * is one.
 */
import type { ReactNode } from "react";
import { type GestureResponderEvent, Pressable, StyleSheet, View } from "react-native";
import type { FeedItem } from "@/api/records/social";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { displayUsername, isSystemUsername } from "@/kit/people/systemAccount";
import { shortAge } from "@/lib/time/ages";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type CardHeaderProps = {
  item: Pick<FeedItem, "username" | "avatar" | "created_at">;
  children?: ReactNode;
};

export function CardHeader({ item, children }: CardHeaderProps) {
  const { username, avatar, created_at } = item;
  // Missing names, "anonymous" and system accounts have no profile to open.
  const hasProfile = !!username && username !== "anonymous" && !isSystemUsername(username);
  const open = (event: GestureResponderEvent) => {
    // Otherwise the card would open its post.
    event.stopPropagation();
    if (hasProfile) openPath(links.profile({ name: username }));
  };
  // Without a profile the name loses its link role but still takes the press, so a tap on it does
  // nothing at all. An empty display name is shown as "anonymous".
  return (
    <Row gap="s">
      {/* Screen readers get by with the name. */}
      <Pressable accessible={false} tabIndex={-1} hitSlop={4} onPress={open}>
        <PlayerAvatar username={username} image={avatar} size={36} />
      </Pressable>
      <Column fill>
        <View style={styles.names}>
          <Press role={hasProfile ? "link" : "none"} hitSlop={4} onPress={open} style={styles.name}>
            <Txt kind="label" weight="700" numberOfLines={1}>
              {displayUsername(username) || "anonymous"}
            </Txt>
          </Press>
          {children}
        </View>
        <Age of={created_at} by={shortAge} />
      </Column>
    </Row>
  );
}

/**
 * The name may shrink and is then cut to one line, while children that no longer fit wrap below
 * it.
 */
const styles = StyleSheet.create({
  names: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.s,
    rowGap: space.xxs,
  },
  name: { flexShrink: 1 },
});
