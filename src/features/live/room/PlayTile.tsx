/*
 * Renders one play as a pressable card, with badges over the song's picture and the title, score
 * and rating underneath. Score and rating are first read as numbers, and a score above 0 is the
 * test for a finished stage. playInWords makes the same tests for the card's spoken label, so a
 * change to what is shown here has to be made there too.
 */
import { StyleSheet, View } from "react-native";
import type { LivePlay } from "@/api/records/live";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { GradeChip } from "@/kit/grade/GradeChip";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { OnDarkGround } from "@/ui/theme";
import { PlayPicture } from "./PlayPicture";
import { isCohostPlay, playInWords } from "./plays";

type PlayTileProps = { play: LivePlay; onPress: () => void };

/** One play with its song's picture. A co-host's has their face on it. */
export function PlayTile({ play, onPress }: PlayTileProps) {
  const { song_title, mode, level, grade, plate, avatar, username } = play;
  // A score of 0 hides grade and plate, even if the play carries them, and puts STAGE BREAK where
  // the figure would be. The rating is judged apart from it: score 0 with rating 12 shows STAGE
  // BREAK and 12 RP.
  const score = readNumber(play.score);
  const rating = readNumber(play.rating);
  // The order inside the art matters. Picture and shade both fill it absolutely and come first, so
  // the badges and the co-host's face are painted over them and stay readable.
  return (
    <Card padded={false} label={playInWords(play)} onPress={onPress} style={styles.card}>
      <OnDarkGround>
        <View style={styles.art}>
          <PlayPicture play={play} style={StyleSheet.absoluteFill} />
          <View style={[StyleSheet.absoluteFill, styles.shade]} />
          {isCohostPlay(play) && (
            <View style={styles.player}>
              <PlayerAvatar username={username} image={avatar} size={20} />
            </View>
          )}
          <Row gap="xs" justify="space-between">
            <ChartBadge mode={mode} level={level} withMode />
            {score > 0 && (
              <Row gap="xs">
                <GradeChip grade={grade} score={score} />
                <PlateBadge plate={plate} size="sm" />
              </Row>
            )}
          </Row>
        </View>
      </OnDarkGround>
      <Column gap="xs" style={styles.body}>
        <Txt kind="small" weight="700" numberOfLines={2}>
          {displaySongTitle(song_title ?? "")}
        </Txt>
        <Row wrap gap="xs" justify="space-between">
          {score > 0 ? (
            <Txt kind="label" weight="800" tabular>
              {fmtNum(score)}
            </Txt>
          ) : (
            <Txt kind="small" weight="800" color="danger">
              STAGE BREAK
            </Txt>
          )}
          {rating > 0 && (
            <Txt kind="caption" color="textMuted" tabular>
              {fmtNum(rating)} RP
            </Txt>
          )}
        </Row>
      </Column>
    </Card>
  );
}

/**
 * The shade is clear for the top 35% and darkens to 78% black at the bottom, where flex-end places
 * the badges. The body grows and spreads its content, so in a row of stretched tiles the scores
 * sit at the bottom edge whether a title takes one line or two.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, minHeight: 148 },
  art: { aspectRatio: 16 / 9, justifyContent: "flex-end", padding: space.s },
  shade: { backgroundImage: "linear-gradient(rgba(0,0,0,0) 35%, rgba(0,0,0,0.78))" },
  player: {
    position: "absolute",
    top: space.s,
    right: space.s,
    borderWidth: 2,
    borderColor: "#67e8f9",
    borderRadius: radius.full,
  },
  body: { flexGrow: 1, justifyContent: "space-between", padding: space.s },
});
