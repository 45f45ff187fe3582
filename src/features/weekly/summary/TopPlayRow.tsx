/*
 * Draws one top play as a card: rank, jacket with chart badge, song title, player with week, and
 * score with points. The card itself can't be pressed; only the line with the player is a link.
 * Ranks up to 3 get a golden border. The rank comes from the caller and isn't worked out from the
 * play.
 */
import { StyleSheet, View } from "react-native";
import type { WeeklyChallengeTopPlay } from "@/api/records/weeklyChallenges";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { fmtNum } from "@/lib/figures";
import { Picture } from "@/platform/Picture";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { ItemRow } from "@/ui/ItemRow";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { modeOf } from "../week";
import { Rank } from "./Rank";
import { topPlayColor } from "./rankings";

/**
 * `rank` counts from 1: ranks 1 to 3 are given the podium style and 4 is the first without it.
 */
type TopPlayRowProps = { rank: number; play: WeeklyChallengeTopPlay };

/** One of the plays that earned the most points in a week. Only its player can be opened. */
export function TopPlayRow({ rank, play }: TopPlayRowProps) {
  // Needed for the score's colour: topPlayColor picks it by grade, and inkOf fits it to the theme.
  const { theme } = useTheme();
  // Without a name the link has no onPress, so it does nothing, while the week beside it is still
  // shown. The link's touch area reaches further down than up, 20 against 4, as the song title
  // stands right above it.
  const { username } = play;
  return (
    <Card small padded={false} style={[styles.row, rank <= 3 && styles.podium]}>
      <ItemRow
        gap="s"
        left={<Rank rank={rank} />}
        picture={<Jacket play={play} />}
        title={displaySongTitle(play.song_title)}
        line={
          <Press
            role="link"
            hitSlop={{ top: 4, bottom: 20 }}
            onPress={username ? () => openPath(links.profile({ name: username })) : undefined}
            style={styles.player}
          >
            <Row gap="xs" style={styles.name}>
              <PlayerAvatar username={username} image={play.avatar} size={16} />
              <Txt kind="small" color="textMuted" numberOfLines={1} style={{ flexShrink: 1 }}>
                {username}
              </Txt>
              <Txt kind="small" color="textDim">
                ·
              </Txt>
            </Row>
            <Txt kind="small" color="textDim">
              {play.week_key}
            </Txt>
          </Press>
        }
        right={
          <View style={styles.figures}>
            <Txt kind="label" weight="800" tabular color={inkOf(theme, topPlayColor(play.grade))}>
              {fmtNum(play.score)}
            </Txt>
            <Txt kind="caption" weight="700" tabular color="amber">
              {`${fmtNum(play.rating_points)} pts`}
            </Txt>
          </View>
        }
      />
    </Card>
  );
}

/**
 * The badge is drawn after the picture and so lies on top of it, in the lower right corner. If no
 * source is found for the jacket, the dark square remains with its badge, and the row keeps its
 * alignment.
 */
function Jacket({ play: { jacket_url, mode, level } }: Pick<TopPlayRowProps, "play">) {
  const source = resolveJacketSource(jacket_url);
  return (
    <View style={styles.jacket}>
      {source && <Picture source={source} style={styles.picture} />}
      <View style={styles.badge}>
        <ChartBadge mode={modeOf(mode)} level={level} size="xs" withMode />
      </View>
    </View>
  );
}

/**
 * `podium` changes nothing but the border's colour, so the first three cards are as large as the
 * others. The jacket clips its content, which gives the picture and the badge its rounded corners.
 * `maxWidth` on the name keeps a long one within the line, where it is cut short instead of
 * pushing past the edge.
 */
const styles = StyleSheet.create({
  row: {
    padding: space.s,
  },
  podium: { borderColor: "rgba(250,204,21,0.22)" },
  jacket: {
    width: 42,
    height: 42,
    borderRadius: radius.s,
    overflow: "hidden",
    backgroundColor: "#101a2c",
  },
  picture: { width: "100%", height: "100%" },
  badge: { position: "absolute", right: 0, bottom: 0 },
  // The week goes below a name that large letters leave no room beside it.
  player: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.xs },
  name: { maxWidth: "100%" },
  figures: { alignItems: "flex-end" },
});
