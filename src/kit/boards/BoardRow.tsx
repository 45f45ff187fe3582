import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PersonRow } from "@/kit/people/PersonRow";
import { rankColor } from "@/kit/people/rankColor";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type BoardRowProps = {
  rank: number;
  /** Without an `id` they are known by name only, and their row opens nothing. */
  player: { id?: string | null; username?: string | null; avatar?: string | null };
  isViewer?: boolean;
  /** Behind the name. */
  tag?: string;
  /** Below the name; a text is drawn small and on one line. */
  line?: ReactNode;
  /** The figures at the end. */
  right?: ReactNode;
  /** At the end as well, with a press of its own. */
  action?: ReactNode;
  /** In place of opening the profile. */
  onPress?: () => void;
};

/** A player's place on a board. */
export function BoardRow(props: BoardRowProps) {
  const { rank, player, isViewer, tag, line, right, action, onPress } = props;
  const { id, username, avatar } = player;
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={[styles.row, isViewer && styles.own]}>
      <PersonRow
        person={{ id: id ?? undefined, username, avatar }}
        size={32}
        gap="s"
        left={
          <Txt
            kind="label"
            weight="900"
            align="center"
            tabular
            color={rankColor(rank)}
            style={styles.rank}
          >
            {rank}
          </Txt>
        }
        name={
          <Txt kind="label" color={isViewer ? "accent" : "text"}>
            {username}
            {isViewer && " (you)"}
            {tag && <Txt kind="caption" weight="800" color="accent">{`  ${tag}`}</Txt>}
          </Txt>
        }
        line={line}
        right={right}
        action={action}
        onPress={onPress ?? (id ? undefined : null)}
      />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 54,
      justifyContent: "center",
      paddingHorizontal: space.s,
      paddingVertical: space.xs,
      borderWidth: 1,
      borderRadius: radius.m,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
    own: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    rank: { minWidth: 28 },
  });
