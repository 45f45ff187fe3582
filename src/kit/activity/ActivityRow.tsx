/*
 * Shows one activity entry as a line with icon, avatar, message and age. The target is worked out
 * first, from the entry's link or else its player, and decides whether the line can be pressed. An
 * entry without a target is drawn the same, but as plain content.
 */
import { StyleSheet } from "react-native";
import type { ActivityEntry } from "@/api/records/social";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { isSystemUsername } from "@/kit/people/systemAccount";
import { ageBy } from "@/lib/time/ages";
import { numericDate } from "@/lib/time/dates";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { mapActivityLink } from "./activityLinks";

/**
 * A type that isn't listed here gets a bullet, so new types from the service still show.
 */
const ACTIVITY_ICONS = new Map([
  ["new_user", "👤"],
  ["upscore", "📈"],
  ["new_clear", "🎯"],
  ["new_post", "📝"],
  ["new_tournament", "🏆"],
  ["new_duel", "⚔️"],
  ["new_online_duel", "🌐"],
  ["tournament_win", "🥇"],
  ["duel_win", "🏅"],
  ["online_duel_win", "🏅"],
]);

/** A date after a week. */
const activityTimeAgo = ageBy({ days: 7, later: numericDate });

/** A press opens what the entry is about, or else the player's profile. */
function targetOf({ link, username }: ActivityEntry) {
  // The link is mapped to a page of the app and never opened as it came. Null means that it has no
  // page here, and the profile is tried.
  const path = mapActivityLink(link);
  if (path) return () => openPath(path);
  // System accounts and entries without a name offer no profile, so the row stays without a press.
  return username && !isSystemUsername(username)
    ? () => openPath(links.profile({ name: username }))
    : undefined;
}

export function ActivityRow({ a }: { a: ActivityEntry }) {
  const { type, username, avatar, message, created_at } = a;
  const open = targetOf(a);
  const content = (
    <Row gap="s" style={styles.row}>
      <Txt kind="small" align="center" style={styles.icon}>
        {ACTIVITY_ICONS.get(type) ?? "•"}
      </Txt>
      <PlayerAvatar username={username} image={avatar} size={22} />
      <Txt kind="small" numberOfLines={1} style={styles.message}>
        {message}
      </Txt>
      <Age of={created_at} by={activityTimeAgo} />
    </Row>
  );
  // Without a target there is no link role either, so screen readers don't announce a link that
  // leads nowhere.
  return open ? (
    <Press role="link" onPress={open}>
      {content}
    </Press>
  ) : (
    content
  );
}

const styles = StyleSheet.create({
  row: { minHeight: touchSize, paddingHorizontal: space.m, paddingVertical: space.xs },
  icon: { width: 20 },
  message: { flex: 1 },
});
