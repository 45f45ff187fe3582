/*
 * Lays out players as a wrapping grid of avatars, each a link to that player's profile. Faces
 * decides once for the whole list whether places and days are worth telling, and Face draws what
 * it is handed.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { CommunityEvent, EventAttendee } from "@/api/records/events";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Avatar } from "@/ui/Avatar";
import { inkOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { pickedDays, standingIn } from "./event";

type FacesProps = {
  event: CommunityEvent;
  players: readonly EventAttendee[];
  /** Their places can be confirmed, and they may have picked days. */
  isGoing: boolean;
};

export function Faces({ event, players, isGoing }: FacesProps) {
  // Confirmed or pending is told only for going players of a signable event, and days only for
  // going players of an event that lasts days. Otherwise days stays undefined, and Face takes that
  // as an empty list and leaves the line out.
  const { isSignable, lastsDays } = standingIn(event);
  return (
    <Row wrap align="flex-start" style={styles.faces}>
      {players.map((player) => (
        <Face
          key={player.user_id}
          player={player}
          tellsPlace={isGoing && isSignable}
          days={isGoing && lastsDays ? pickedDays(event, player) : undefined}
        />
      ))}
    </Row>
  );
}

type FaceProps = {
  player: EventAttendee;
  tellsPlace: boolean;
  days?: readonly string[];
};

/**
 * Days show as the bare day of the month, cut from positions 8 and 9 of the key: "07" and "12"
 * become "7 · 12", as Number drops the leading zero. This relies on keys that start with year,
 * month and day at fixed widths.
 */
function Face({ player, tellsPlace, days = [] }: FaceProps) {
  const { theme } = useTheme();
  // Widens the cell along with enlarged text, so that names aren't cut sooner: a scale of 1.5
  // gives 96. Below 1 the width stays at 64, leaving room for the avatar of 44.
  const { fontScale } = useWindowDimensions();
  const { username, avatar, confirmed } = player;
  return (
    <Press
      role="link"
      onPress={() => openPath(links.profile({ name: username }))}
      style={[styles.face, { width: 64 * Math.max(1, fontScale) }]}
    >
      <View>
        <Avatar image={avatar} size={44} />
        {tellsPlace && !!confirmed && (
          <View style={[styles.badge, { borderColor: theme.card, backgroundColor: theme.accent }]}>
            <IconSymbol name="checkmark" size={11} color="textOnAccent" />
          </View>
        )}
      </View>
      <Txt kind="caption" numberOfLines={1}>
        @{username}
      </Txt>
      {tellsPlace && (
        <Txt
          kind="caption"
          color={confirmed ? "accent" : inkOf(theme, "#FFB84D")}
          numberOfLines={1}
        >
          {confirmed ? "confirmed" : "pending"}
        </Txt>
      )}
      {days.length > 0 && (
        <Txt kind="caption" color="textMuted" tabular numberOfLines={1}>
          {days.map((day) => Number(day.slice(8, 10))).join(" · ")}
        </Txt>
      )}
    </Press>
  );
}

/**
 * The badge hangs slightly over the avatar's lower right corner, and its border in the card's
 * colour sets it apart from the picture.
 */
const styles = StyleSheet.create({
  faces: { columnGap: space.xs, rowGap: space.m },
  face: { alignItems: "center", gap: space.xxs },
  badge: {
    position: "absolute",
    right: -4,
    bottom: -2,
    padding: 1,
    borderRadius: radius.full,
    borderWidth: 2,
  },
});
