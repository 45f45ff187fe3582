/*
 * Draws one card of the feed: who played, on which day, one play shown large, the day's figures,
 * its clears and a foot of small facts. The exported component is a memoised shell that sets up
 * the error boundary and the resting row, and the inner one does the drawing. The card's record
 * arrives whole from the list; the featured play, the clears and the facts are each worked out
 * from it here or in the child that gets it. The metric only passes through to the featured play.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { DayDigest } from "@/api/records/explore";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { fmtNum } from "@/lib/figures";
import { compactNumber, pumbilityLabel } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import { RestingRow } from "@/ui/drawAhead";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { FactChip } from "../FactChip";
import { PlayerName } from "../PlayerName";
import { digestKey } from "../queries";
import { factsOf, type HighlightMetric } from "../rules";
import { useDayLabel } from "../useDayLabel";
import { ClearsBox } from "./ClearsBox";
import { FeaturedPlay } from "./FeaturedPlay";

type DigestCardProps = { card: DayDigest; metric: HighlightMetric };

/** One player's day of play. Memoised: a further page draws only its own cards. */
export const DigestCard = memo(function DigestCard(props: DigestCardProps) {
  // The memo compares card and metric by identity, so a card is skipped only while the list hands
  // over the same record object. A new metric redraws every mounted card.
  return (
    // The list reuses rows for other cards, which must not inherit a failure.
    <QuietBoundary key={digestKey(props.card)}>
      <RestingRow style={styles.row}>
        <Digest {...props} />
      </RestingRow>
    </QuietBoundary>
  );
});

function Digest({ card, metric }: DigestCardProps) {
  // The defaults stand in for undefined alone. With no plays given the card reads 0 PLAYS, and the
  // singular appears for exactly 1.
  const { user_id, username, avatar, skill_title, is_viewer, plays = 0, pumbility_gain = 0 } = card;
  const { theme } = useTheme();
  const day = useDayLabel(card.day);
  // Worked out before drawing so that an empty result drops the whole foot, padding included. The
  // chips are keyed by icon, which holds as long as factsOf gives each icon once.
  const facts = factsOf(card);
  // The two press areas are siblings, not nested: the head leads to the profile, the body to that
  // player's day. The facts lie outside both, so a press on them opens nothing. A gain of 0 or
  // less shows a dash without the accent colour.
  return (
    <Card small padded={false} style={is_viewer && { borderColor: theme.accentDeep }}>
      <Press
        role="link"
        name="Open"
        onPress={() => openPath(links.profile({ id: user_id }))}
        style={styles.head}
      >
        <PlayerAvatar username={username} image={avatar} size={38} />
        <Column fill>
          <Txt kind="label" weight="800" numberOfLines={1}>
            <PlayerName name={username} isViewer={is_viewer} />
          </Txt>
          {!!skill_title && (
            <Txt kind="caption" color="textMuted" numberOfLines={1}>
              {skill_title}
            </Txt>
          )}
        </Column>
        <Txt kind="small" weight="700" color="textMuted">
          {day}
        </Txt>
      </Press>
      <Press
        role="link"
        name={`Everything ${username || "this player"} played on ${day}`}
        dim={0.85}
        onPress={() => openPath(links.playerDay(user_id, card.day))}
        style={styles.body}
      >
        <FeaturedPlay card={card} metric={metric} />
        <Row align="flex-start">
          <Stat label={plays === 1 ? "PLAY" : "PLAYS"} value={fmtNum(plays)} />
          <View style={[styles.rule, { backgroundColor: theme.border }]} />
          <Stat label="STEPS" value={compactNumber(card.steps)} />
          <View style={[styles.rule, { backgroundColor: theme.border }]} />
          <Stat
            label="PUMBILITY"
            value={pumbility_gain > 0 ? pumbilityLabel(pumbility_gain) : "—"}
            color={pumbility_gain > 0 ? "accent" : undefined}
          />
        </Row>
        <ClearsBox card={card} />
      </Press>
      {facts.length > 0 && (
        <Row wrap gap="xs" style={styles.facts}>
          {facts.map((fact) => (
            <FactChip key={fact.icon} {...fact} />
          ))}
        </Row>
      )}
    </Card>
  );
}

/**
 * The space between cards is padding inside each row, so it belongs to the row's own height. The
 * thin rules stretch themselves because their row aligns its children to the top.
 */
const styles = StyleSheet.create({
  row: { paddingBottom: space.m },
  head: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  body: { gap: space.m, paddingHorizontal: space.m, paddingBottom: space.m },
  rule: { width: 1, alignSelf: "stretch" },
  facts: { paddingHorizontal: space.m, paddingBottom: space.m },
});
