import { useId } from "react";
import { Circle, ClipPath, Defs, Image } from "react-native-svg";
import { fullImageUrl } from "@/api/images";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { DiagramText } from "@/kit/plot/DiagramText";
import { useTheme } from "@/ui/theme";

/** Somebody on the roster, or a name that holds the place. */
export type DiagramPlayer = Pick<TournamentPlayer, "name" | "avatar">;

type PlayerNodeProps = {
  cx: number;
  cy: number;
  r: number;
  player: DiagramPlayer;
  accent: string;
};

/** A player's picture, or the first letter of the name, in a ring. */
export function PlayerNode({ cx, cy, r, player, accent }: PlayerNodeProps) {
  const picture = fullImageUrl(player.avatar);
  const [initial = "?"] = player.name ?? "";
  const { theme } = useTheme();
  return (
    <>
      {/* Or the lines behind would run through the letter. */}
      <Circle cx={cx} cy={cy} r={r} fill={theme.bg} />
      <Circle
        cx={cx}
        cy={cy}
        r={r}
        fill={accent}
        fillOpacity={0.15}
        stroke={accent}
        strokeWidth={1.5}
        opacity={0.7}
      />
      {picture ? (
        <RoundPicture cx={cx} cy={cy} r={r} href={picture} />
      ) : (
        <DiagramText x={cx} y={cy + 0.32 * r} size={0.9 * r} color={accent}>
          {initial.toUpperCase()}
        </DiagramText>
      )}
    </>
  );
}

type RoundPictureProps = Pick<PlayerNodeProps, "cx" | "cy" | "r"> & { href: string };

function RoundPicture({ cx, cy, r, href }: RoundPictureProps) {
  // Browsers look these up in the whole page, which has several diagrams of the same players.
  const clipId = useId();
  return (
    <>
      <Defs>
        <ClipPath id={clipId}>
          <Circle cx={cx} cy={cy} r={r} />
        </ClipPath>
      </Defs>
      <Image
        href={href}
        x={cx - r}
        y={cy - r}
        width={2 * r}
        height={2 * r}
        preserveAspectRatio="xMidYMid slice"
        clipPath={`url(#${clipId})`}
      />
    </>
  );
}
