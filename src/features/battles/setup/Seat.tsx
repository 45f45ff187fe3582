/*
 * Draws one place in a battle as a tile to press: picture, name and details of whoever sits there,
 * or a card back and an invitation to choose. It keeps no state of its own. The parent decides who
 * is seated, which tile is active and what a press does.
 */
import { StyleSheet, View } from "react-native";
import { CardBack } from "@/kit/cards/CardBack";
import { authorName } from "@/kit/people/authorName";
import { Avatar } from "@/ui/Avatar";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { Player } from "../queries";
import { playerMeta } from "./newBattle";

type SeatProps = {
  slot: 1 | 2;
  player?: Player;
  /** The search fills this one. */
  active: boolean;
  isSelf: boolean;
  onPress: () => void;
};

/**
 * Shared by the avatar and the card back, so both are asked for in the same size when the seat is
 * filled or emptied.
 */
const pictureSize = 62;

/**
 * An empty seat passes no name to the press area. For a player with neither title nor rating,
 * playerMeta gives an empty string, which || turns into READY.
 */
export function Seat({ slot, player, active, isSelf, onPress }: SeatProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press
      name={player && `Player ${slot}`}
      selected={active}
      onPress={onPress}
      style={[styles.seat, active && styles.active]}
    >
      <View style={[styles.frame, active && styles.activeFrame]}>
        {player ? (
          <Avatar image={player.avatar} size={pictureSize} square />
        ) : (
          <CardBack size={pictureSize} />
        )}
      </View>
      <Txt kind="heading" color={player ? "text" : "textDim"} align="center" numberOfLines={1}>
        {player ? authorName(player.username) : `Player ${slot}`}
      </Txt>
      <Txt kind="caption" color="textMuted" align="center" numberOfLines={1}>
        {player ? playerMeta(player) || "READY" : "TAP TO CHOOSE"}
      </Txt>
      {isSelf && <Pill color="accent">YOU</Pill>}
    </Press>
  );
}

/**
 * Both borders are there from the start, transparent and one wide. Becoming active changes colours
 * alone, so nothing moves by a pixel.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    seat: {
      flex: 1,
      minWidth: 0,
      minHeight: 156,
      alignItems: "center",
      gap: space.xs,
      padding: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: "transparent",
    },
    active: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    frame: {
      padding: space.xxs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: "transparent",
    },
    activeFrame: { borderColor: theme.accent },
  });
