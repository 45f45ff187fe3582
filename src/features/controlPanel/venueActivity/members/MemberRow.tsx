/*
 * Draws one member of the ranking as a row that can be pressed: rank, picture, name, attendance
 * and recorded plays. It keeps no state. Whether it is open comes in as a prop, and a press hands
 * the member back to the list, which decides what happens.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { VenueActivityMember } from "@/api/records/venueActivity";
import { authorName } from "@/kit/people/authorName";
import { formatNumber } from "@/lib/figures";
import { durationLabel } from "@/lib/time/ages";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { MemberAvatar } from "../MemberAvatar";

/**
 * The row is memoised, and React compares these one by one. It is drawn again when any of them is
 * a different value or object, so a search that moves a member to another rank redraws that row.
 */
type MemberRowProps = {
  member: VenueActivityMember;
  /** From 1. */
  rank: number;
  /**
   * Tints the row, turns the chevron down and marks the row as expanded.
   */
  selected: boolean;
  /**
   * Is given the member, so one function can serve all the rows.
   */
  onPress: (member: VenueActivityMember) => void;
};

/** One of many, while somebody types a name above them. */
export const MemberRow = memo(function MemberRow(props: MemberRowProps) {
  const { member, rank, selected, onPress } = props;
  const { theme } = useTheme();
  const { username, avatar, visits, days, total_minutes, inferred_plays } = member;
  return (
    <Press
      expanded={selected}
      onPress={() => onPress(member)}
      style={[styles.row, selected && { backgroundColor: theme.accentTint }]}
    >
      <Txt kind="small" color="textDim" align="right" tabular style={styles.rank}>
        {rank}
      </Txt>
      <MemberAvatar image={avatar} size={38} />
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {authorName(username)}
        </Txt>
        <Txt kind="small" color="textMuted">
          {/* Breaks between the figures only. */}
          {`${visits}\u00A0visits · ${days}\u00A0days · ${durationLabel(total_minutes).replace(" ", "\u00A0")}`}
        </Txt>
      </Column>
      <Column align="flex-end">
        <Txt kind="label" weight="800" tabular>
          {formatNumber(inferred_plays)}
        </Txt>
        <Txt kind="caption" color="textDim">
          RECORDED
        </Txt>
      </Column>
      <View aria-hidden>
        <IconSymbol name={selected ? "chevron.down" : "chevron.right"} size={14} color="textDim" />
      </View>
    </Press>
  );
});

/**
 * The negative margin undoes the padding at the sides: the tint reaches past the text, while the
 * text stays in line with what stands above the list. The rank has a minimum width so that 9 and
 * 10 take the same room.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
    minHeight: 58,
    marginHorizontal: -space.s,
    padding: space.s,
    borderRadius: radius.s,
  },
  rank: { minWidth: 18 },
});
