/*
 * Draws bracket rounds as columns in a Rail, joined by lines made from view borders. For each
 * column, linkBetween is asked about the neighbour on either side: the answer for the one before
 * draws a short arm into each card, and the answer for the next shapes the Link that leaves it.
 * Both sides ask about the same pair of columns, so the two halves of a line agree.
 */
import { StyleSheet, View } from "react-native";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { BracketMatchCard, type BracketMatchCardProps } from "./BracketMatchCard";
import { type BracketColumn, type BracketLink, linkBetween } from "./bracket";

type BracketColumnsProps = Omit<BracketMatchCardProps, "match" | "isFinal"> & {
  columns: readonly BracketColumn[];
};

/** The rounds side by side, with lines from each match to the one that its winner plays next. */
export function BracketColumns({ columns, ...card }: BracketColumnsProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Rail contentContainerStyle={styles.columns}>
      {columns.map((column, at) => {
        const { label, isFinal, matches } = column;
        // Undefined for the first column, whose cards then get no arm on the left.
        const before = columns[at - 1];
        const link = linkBetween(column, columns[at + 1]);
        return (
          <View key={label} style={styles.column}>
            <Txt
              kind="eyebrow"
              color={isFinal ? "gold" : "textMuted"}
              style={[styles.label, isFinal && styles.finalLabel]}
            >
              {label.toUpperCase()}
            </Txt>
            {matches.map((match, place) => (
              <Row key={match.id} style={styles.slot}>
                {before && (
                  <View style={[styles.arm, linkBetween(before, column) && styles.line]} />
                )}
                <BracketMatchCard
                  {...card}
                  match={match}
                  isFinal={isFinal && matches.length === 1}
                />
                <Link link={link} isUpper={place % 2 === 0} />
              </Row>
            ))}
          </View>
        );
      })}
    </Rail>
  );
}

/** Leads from a card to the next column, where the two of a pair meet. */
function Link({ link, isUpper }: { link: BracketLink; isUpper: boolean }) {
  const styles = useThemedStyles(makeStyles);
  // Any link but "pairs" is a straight arm. Without a link the arm is still there but has no line,
  // so the cards keep their width and spacing.
  if (link !== "pairs") return <View style={[styles.arm, link && styles.line]} />;
  // Places 0 and 1 form a pair, as do 2 and 3: the even one bends down and the odd one up, and
  // they meet between the two cards.
  return (
    <View style={styles.fork}>
      <View style={isUpper ? styles.down : styles.up} />
    </View>
  );
}

const makeStyles = (theme: Theme) => {
  const line = { borderColor: theme.textDim };
  // Half of a fork: its right border is the upright, running from the middle of a card to the edge
  // of its slot.
  const half = { position: "absolute", left: 0, right: 0, ...line, borderRightWidth: 1 } as const;
  // The fork's negative margin cancels the slot's vertical padding. Change one without the other
  // and the uprights of a pair no longer meet at the slots' shared edge.
  return StyleSheet.create({
    columns: { gap: 0 },
    column: { minWidth: 184, maxWidth: 248 },
    label: {
      alignSelf: "center",
      marginBottom: space.xs,
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: "transparent",
      backgroundColor: theme.surfaceMuted,
    },
    finalLabel: { borderColor: theme.gold, backgroundColor: theme.accentTint },
    slot: { flexGrow: 1, paddingVertical: space.xs },
    arm: { width: space.s },
    line: { ...line, borderTopWidth: 1 },
    fork: { width: space.s, alignSelf: "stretch", marginVertical: -space.xs },
    down: { ...half, top: "50%", bottom: 0, borderTopWidth: 1, borderTopRightRadius: radius.s },
    up: { ...half, top: 0, bottom: "50%", borderBottomWidth: 1, borderBottomRightRadius: radius.s },
  });
};
