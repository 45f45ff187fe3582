/*
 * Shows a player's picture as a square, or a tile with up to two initials when the avatar gives no
 * image address. The corner and the text scale with the size.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Avatar } from "@/ui/Avatar";
import { Txt } from "@/ui/Txt";
import { themes } from "@/ui/themes";

type PlayerPortraitProps = {
  player: { name?: string | null; avatar?: string | null };
  size: number;
};

/**
 * "Ana Maria Lopez" gives "AM". Leading or trailing spaces produce empty pieces, which are
 * filtered out before the cut to two, and a name with no letters left gives "?".
 */
const initialsOf = (name: string | null | undefined) =>
  (name ?? "")
    .split(/\s+/)
    .map(([first = ""]) => first)
    .filter(Boolean)
    .slice(0, 2)
    .join("")
    .toUpperCase() || "?";

export function PlayerPortrait({ player, size }: PlayerPortraitProps) {
  if (fullImageUrl(player.avatar)) return <Avatar image={player.avatar} size={size} square />;
  return (
    <View style={[styles.empty, { width: size, height: size, borderRadius: size / 5 }]}>
      <Txt
        allowFontScaling={false}
        weight="800"
        color={themes.dark.textMuted}
        style={{ fontSize: size * 0.36, lineHeight: size * 0.5 }}
      >
        {initialsOf(player.name)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: "center", justifyContent: "center", backgroundColor: "#16211C" },
});
