/*
 * Draws one played chart as a row with three places to press: the jacket, the score and, if there
 * is a replay, a small play button. The jacket reports the chart to the card through onJacket,
 * while the other two open the play or its replay directly. The chips and the score itself come
 * from the caller, so that different cards can share the row.
 */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { Play } from "@/api/records/plays";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { spokenSongChart } from "@/kit/chart/modes";
import { openPlay, openReplay } from "@/kit/score/shownPlay";
import { readNumber } from "@/lib/numbers";
import { IconSymbol } from "@/ui/IconSymbol";
import { rowWords } from "@/ui/ItemRow";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { ChartActions } from "./cardActions";

type PlayRowProps = ChartActions & {
  play: Play;
  /**
   * Passed separately because the name and avatar for the score card come from here, not from the
   * play.
   */
  player: Pick<Play, "username" | "avatar">;
  /** The replay opens without comments, which stand below the item itself. */
  talkBelow?: boolean;
  /**
   * Used for display and for screen readers. The replay's title is built from the play's
   * song_title instead.
   */
  title: string;
  chips: ReactNode;
  /** The right side: the score and whatever goes with it. */
  children: ReactNode;
};

/** A played chart of a batch. Its picture leads to the chart, its score to the score card. */
export function PlayRow(props: PlayRowProps) {
  const { play, player, title, chips, children, talkBelow, onJacket } = props;
  const { username, avatar } = player;
  const { theme } = useTheme();
  // The width reserved for the words grows with the system's font size.
  const { fontScale } = useWindowDimensions();
  const { song_title, mode, level, chart_id, jacket_url, replay_embed_url } = play;
  // Some plays without an id carry a 0.
  const play_id = play.play_id || undefined;
  const chart = spokenSongChart(title, mode, level);
  // "Song" stands in for a missing name, and a level of null or 0 is left out: "Song · Single 17"
  // or "Song · Single".
  const replayTitle = `${song_title || "Song"} · ${mode ?? ""}${level ? ` ${level}` : ""}`;
  // At a font scale of 1.5 the words ask for 108 instead of 72, so the right side wraps onto a new
  // line sooner. In openPlay the id, name and avatar come after the spread, so they replace those
  // of the play.
  return (
    <View style={[styles.row, { borderTopColor: theme.border }]}>
      <Press
        label={`Open ${chart}`}
        hitSlop={4}
        onPress={() =>
          onJacket(readNumber(chart_id), song_title ?? "", mode ?? "", readNumber(level))
        }
      >
        <ChartJacket jacketUrl={jacket_url} mode={mode} level={level} size="sm" />
      </Press>
      <View style={[rowWords, styles.words, { flexBasis: 72 * fontScale }]}>
        <Txt kind="label" numberOfLines={1}>
          {title}
        </Txt>
        <View style={styles.chips}>{chips}</View>
      </View>
      <Row gap="s" style={styles.end}>
        <Press
          name={`Score on ${chart}`}
          hitSlop={4}
          onPress={() => openPlay({ ...play, play_id, username, avatar })}
          style={styles.scores}
        >
          {children}
        </Press>
        {!!replay_embed_url && (
          <Press
            label={`Watch the replay of ${chart}`}
            hitSlop={8}
            onPress={() =>
              openReplay({
                url: replay_embed_url,
                title: replayTitle,
                playId: talkBelow ? undefined : play_id,
              })
            }
            style={styles.replay}
          >
            <IconSymbol name="play.rectangle.fill" size={14} color="sky" />
          </Press>
        )}
      </Row>
    </View>
  );
}

/**
 * With a hitSlop of 8 on both sides, the area to press is 44 wide and high.
 */
const replaySide = 28;

/**
 * The automatic margin keeps score and replay at the right edge even after wrapping.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.s,
    paddingVertical: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  words: { gap: space.xs, paddingLeft: space.xxs },
  chips: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.xs },
  end: { marginLeft: "auto" },
  scores: { alignItems: "flex-end" },
  replay: {
    width: replaySide,
    height: replaySide,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
    backgroundColor: "#14293a",
  },
});
