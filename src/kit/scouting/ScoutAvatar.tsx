/*
 * Shows a player's picture, or a tinted tile with an initial if `fullImageUrl` finds no address
 * for it.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Avatar } from "@/ui/Avatar";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type ScoutPlayer, scoutName } from "./scouting";

/** The player's picture or the first letter of the name. */
export function ScoutAvatar({ player, size }: { player: ScoutPlayer; size: number }) {
  const { theme } = useTheme();
  if (fullImageUrl(player.avatar)) return <Avatar square image={player.avatar} size={size} />;
  // Destructuring takes a whole code point, so a leading emoji isn't cut in half as `[0]` would
  // do. An empty name leaves the tile blank.
  const [initial = ""] = scoutName(player);
  // Everything scales with `size`: 50 gives corners of 10, letters of 21 and a line height of 28.
  const shape = { width: size, height: size, borderRadius: size / 5 };
  return (
    <View aria-hidden style={[styles.tile, shape, { backgroundColor: theme.accentTint }]}>
      <Txt
        allowFontScaling={false}
        weight="800"
        color="accent"
        style={{ fontSize: size * 0.42, lineHeight: size * 0.56 }}
      >
        {initial.toUpperCase()}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({ tile: { alignItems: "center", justifyContent: "center" } });
