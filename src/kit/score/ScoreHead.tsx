/*
 * Draws the head of a score card: the title block, the chart's level beside it and a replay button
 * in the top right corner. Raw fields come from `play` and evened-out ones from `facts`, where a 0
 * or an empty text means that its piece is left out. `ScoreHead` decides whether the title block
 * can be pressed, and `TitleBlock` stacks the era, the title, the `Player` row and the rank.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { Play } from "@/api/records/plays";
import { t } from "@/i18n/texts";
import { Avatar } from "@/ui/Avatar";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { RoundLevel } from "../chart/RoundLevel";
import type { ScoreFacts } from "./scoreFacts";

type ScoreHeadProps = {
  play: Play;
  facts: ScoreFacts;
  onOpenChart: () => void;
  /**
   * Without it, a play that has a replay still shows the button, but disabled.
   */
  onReplay?: () => void;
  /** Leaves room for the song's picture above the title. */
  tall: boolean;
};

export function ScoreHead({ play, facts, onOpenChart, onReplay, tall }: ScoreHeadProps) {
  const { chartId, level, mode } = facts;
  // Controls the top padding as well as the button. The button is positioned absolutely and takes
  // no room in the layout, so without `belowReplay` it could cover the title block.
  const hasReplay = !!play.replay_embed_url;
  // Built once for both wrappers below: a pressable one if there is a chart to open, a plain view
  // if `chartId` is 0.
  const title = <TitleBlock play={play} facts={facts} />;
  return (
    <View style={[styles.head, hasReplay && styles.belowReplay, tall && styles.tall]}>
      <Row gap="s" align="flex-end">
        {chartId > 0 ? (
          <Press onPress={onOpenChart} style={styles.title}>
            {title}
          </Press>
        ) : (
          <View style={styles.title}>{title}</View>
        )}
        {level > 0 && <RoundLevel mode={mode} level={level} />}
      </Row>
      {hasReplay && (
        <Press
          label={t("score.replay")}
          onPress={onReplay}
          disabled={!onReplay}
          hitSlop={space.s}
          style={styles.replay}
        >
          <IconSymbol name="play.rectangle.fill" size={18} color="#fff" />
          <Txt kind="caption" weight="800" color="#fff">
            {t("score.replay")}
          </Txt>
        </Press>
      )}
    </View>
  );
}

/**
 * The arrow depends on the same `chartId > 0` that makes the block pressable in `ScoreHead`, so
 * the two have to change together. It is nested in the title's text to flow with it, and the
 * no-break space keeps it from wrapping onto a line alone.
 */
function TitleBlock({ play, facts }: Pick<ScoreHeadProps, "play" | "facts">) {
  return (
    <Column gap="s" align="flex-start">
      {!!play.era_label && <Mark text={play.era_label} />}
      <Txt kind="title" color="#fff" numberOfLines={2}>
        {facts.title}
        {facts.chartId > 0 && (
          <Txt kind="title" color="rgba(255,255,255,0.7)">
            {"\u00a0›"}
          </Txt>
        )}
      </Txt>
      <Player play={play} facts={facts} />
      {facts.topRank > 0 && <Mark text={`TOP #${facts.topRank}`} />}
    </Column>
  );
}

function Player({ play, facts }: Pick<ScoreHeadProps, "play" | "facts">) {
  const { username, avatar } = play;
  // Empty parts are dropped before joining, so a play without a machine gives "Mar 1" and not "Mar
  // 1 · ".
  const whenAndWhere = [facts.playedAt, facts.machine].filter(Boolean).join(" · ");
  // A picture alone doesn't earn a row: it takes a name, a time or a machine.
  if (!username && !whenAndWhere) return null;
  return (
    <Row gap="s" style={styles.player}>
      {fullImageUrl(avatar) && <Avatar image={avatar} size={28} />}
      <Column fill>
        {!!username && (
          <Txt kind="label" color="#fff" numberOfLines={1}>
            {username}
          </Txt>
        )}
        {!!whenAndWhere && (
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {whenAndWhere}
          </Txt>
        )}
      </Column>
    </Row>
  );
}

function Mark({ text }: { text: string }) {
  return (
    <View style={styles.mark}>
      <Txt kind="caption" weight="800" color="#fff">
        {text}
      </Txt>
    </View>
  );
}

/**
 * The 32 in `belowReplay` is the `height` of `replay`, so change both together. `minWidth: 0` lets
 * a long title shrink and wrap instead of pushing the level out of the row.
 */
const styles = StyleSheet.create({
  head: { justifyContent: "flex-end" },
  belowReplay: { paddingTop: 32 + space.m },
  tall: { minHeight: 190 },
  title: { flex: 1, minWidth: 0 },
  player: { alignSelf: "stretch" },
  replay: {
    position: "absolute",
    top: 0,
    right: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: space.xs,
    height: 32,
    paddingLeft: space.s,
    paddingRight: space.m,
    borderRadius: radius.full,
    backgroundColor: "rgba(239,68,68,0.85)",
  },
  mark: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    backgroundColor: "rgba(255,255,255,0.18)",
  },
});
