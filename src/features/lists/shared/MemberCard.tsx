/*
 * Draws one member of a shared list as a small card with name, count, percentage and bar. The
 * percentage is worked out once here, and text, bar and colour all take it from there, so they
 * can't disagree.
 */
import { type LayoutChangeEvent, StyleSheet } from "react-native";
import type { SharedListMember } from "@/api/records/lists";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { percentOf } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { ProgressBar } from "@/ui/ProgressBar";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { Percent } from "../Percent";
import { progressColor } from "../progress";

type MemberCardProps = {
  member: SharedListMember;
  /**
   * Gives the card its accent border and marks it as selected.
   */
  viewed: boolean;
  onPress: () => void;
  /**
   * Reaches the Card together with `onPress`, through the rest of the props.
   */
  onLayout: (event: LayoutChangeEvent) => void;
};

/** How far a member has come. A press shows their progress on each chart. */
export function MemberCard({ member, viewed, ...press }: MemberCardProps) {
  const styles = useThemedStyles(makeStyles);
  const { username, avatar } = member;
  // Missing counts are taken as zero, so the card reads "0/0".
  const completed = member.completed ?? 0;
  const total = member.total ?? 0;
  // Stands in for an empty name in the text and the label. The avatar gets the username as it
  // came.
  const name = username || "anonymous";
  // 4 of 8 gives 50, from where progressColor turns amber.
  const pct = percentOf(completed, total);
  return (
    <Card
      small
      {...press}
      selected={viewed}
      label={`${name}, ${completed} of ${total} done`}
      style={[styles.card, viewed && styles.viewed]}
    >
      <Row gap="s">
        <PlayerAvatar username={username} image={avatar} size={32} />
        <Txt kind="label" numberOfLines={1} style={styles.name}>
          {name}
        </Txt>
      </Row>
      <Txt kind="small" color="textMuted" tabular>
        <Percent pct={pct} />
        {`  ${completed}/${total}`}
      </Txt>
      <ProgressBar value={pct} max={100} color={progressColor(pct)} height={5} />
    </Card>
  );
}

/**
 * The width is fixed, so a long name has to shrink beside the avatar and is cut after one line.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      width: 156,
    },
    viewed: { borderColor: theme.accent },
    name: { flexShrink: 1 },
  });
