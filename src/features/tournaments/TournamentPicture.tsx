/*
 * Shows a tournament's picture as a square, or a tinted square with a letter when there is no
 * usable address.
 */
import { View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { Tournament } from "@/api/records/tournaments";
import { Avatar } from "@/ui/Avatar";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type TournamentPictureProps = { tournament: Pick<Tournament, "avatar" | "name">; size: number };

/** Shows the first letter of the name in place of a missing picture. */
export function TournamentPicture({ tournament, size }: TournamentPictureProps) {
  const { theme } = useTheme();
  const { avatar, name } = tournament;
  // The full address serves only as a test here. Avatar is given the value as stored.
  if (fullImageUrl(avatar)) return <Avatar square image={avatar} size={size} />;
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        borderRadius: size / 5,
        alignItems: "center",
        justifyContent: "center",
        backgroundColor: theme.accentTint,
      }}
    >
      <Txt
        weight="800"
        color="accent"
        allowFontScaling={false}
        style={{ fontSize: size * 0.42, lineHeight: size * 0.56 }}
      >
        {[...(name || "?")][0]?.toUpperCase()}
      </Txt>
    </View>
  );
}
