/*
 * Draws a round robin as a grid in which a row and a column cross at the match of their two
 * players, with a last column for wins and losses. The matches are indexed by pair once, and each
 * cell then looks up its own. Names, cells and records are separate columns, so they form straight
 * rows only because they all run through the same players in the same order and use the same
 * height.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { isSameId } from "@/api/address";
import type { TournamentMatch, TournamentPlayer } from "@/api/records/tournaments";
import {
  buildPlayerMap,
  isCompleted,
  isLive,
  matchScores,
  type PlayerMap,
  winnerSide,
} from "@/kit/tournament/matchFacts";
import { InTurn } from "@/ui/InTurn";
import { Press } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { spokenMatch } from "../sides";
import { pairingsOf, recordIn, shortTags } from "./pairings";

type CrosstableProps = {
  /** In the order of the table. */
  players: readonly TournamentPlayer[];
  matches: readonly TournamentMatch[];
  /**
   * Called for a match in any state, so the caller has to tell a finished one from one still to be
   * played.
   */
  onMatchPress: (match: TournamentMatch) => void;
};

/**
 * Every pairing, a row for each player. It is built of columns, each as wide as its widest cell; that of the names stays
 * in place while the others scroll.
 */
export function Crosstable({ players, matches, onMatchPress }: CrosstableProps) {
  const styles = useThemedStyles(makeStyles);
  const findMatch = pairingsOf(matches);
  const playerMap = buildPlayerMap(players);
  // Tags depend on the names before them, so they are made for the whole list at once and then
  // read by column index.
  const tags = shortTags(players.map(({ name }) => name));
  return (
    <Row align="flex-start" gap="s">
      <View style={styles.names}>
        <Head>{"\u00a0"}</Head>
        {players.map((player) => (
          <View key={player.id} style={styles.name}>
            <Txt kind="label" numberOfLines={1}>
              {player.name || "?"}
            </Txt>
          </View>
        ))}
      </View>
      <View style={styles.scroller}>
        <Rail gap="xs" edge={null}>
          <InTurn first={8}>
            {players.map((opponent, column) => (
              <View key={opponent.id} style={styles.column}>
                <Head>{tags[column]}</Head>
                {players.map((player) => {
                  // The row's player is asked for first. If 1 met 2 and later 2 met 1, row 1 shows
                  // the first match and row 2 the second; after a single meeting both cells show
                  // the same match, each from its own side.
                  const match = findMatch(player.id, opponent.id);
                  // Comparing the objects works because rows and columns come from the same array.
                  // A box is still drawn, or the cells below would move up a row.
                  if (player === opponent) return <View key={player.id} style={styles.self} />;
                  return match ? (
                    <Cell
                      key={player.id}
                      match={match}
                      isFirst={isSameId(match.player1_id, player.id)}
                      players={playerMap}
                      onPress={() => onMatchPress(match)}
                    />
                  ) : (
                    <View key={player.id} style={styles.cell}>
                      <Txt color="textDim">·</Txt>
                    </View>
                  );
                })}
              </View>
            ))}
          </InTurn>
          <View style={styles.column}>
            <Head>W–L</Head>
            {players.map((player) => {
              // Counted from the matches and not from the cells, so both meetings of a pair enter
              // the record.
              const { wins, losses } = recordIn(matches, player.id);
              return (
                <View
                  key={player.id}
                  style={styles.cell}
                  {...spoken(`${player.name || "?"}, won ${wins}, lost ${losses}`)}
                >
                  <Txt kind="label" weight="800" tabular>
                    {wins}–{losses}
                  </Txt>
                </View>
              );
            })}
          </View>
        </Rail>
      </View>
    </Row>
  );
}

/**
 * The names column passes it a non-breaking space, which keeps a line of the same height above the
 * names as above the cells.
 */
const Head = ({ children }: { children: ReactNode }) => (
  <Txt kind="caption" weight="800" color="textDim" align="center">
    {children}
  </Txt>
);

type CellProps = {
  match: TournamentMatch;
  /** The row is that of the match's first player. */
  isFirst: boolean;
  players: PlayerMap;
  onPress: () => void;
};

function Cell({ match, isFirst, players, onPress }: CellProps) {
  const styles = useThemedStyles(makeStyles);
  const { p1, p2 } = matchScores(match);
  // The row's player comes first: a 2 to 1 match reads 2–1 in the row of its first player and 1–2
  // in that of the other.
  const score = isFirst ? `${p1}–${p2}` : `${p2}–${p1}`;
  const winner = winnerSide(match);
  // Falsy without a winner, which is why the style for a loss asks for a winner too. If p2 won and
  // the row isn't the first player's, both comparisons are false, so they agree and the row has
  // won.
  const won = winner && (winner === "p1") === isFirst;
  const live = isLive(match);
  return (
    <Press
      label={spokenMatch(match, players)}
      onPress={onPress}
      style={[styles.cell, won && styles.won, winner && !won && styles.lost, live && styles.live]}
    >
      <Txt
        kind="label"
        weight={won ? "800" : "600"}
        color={won || live ? "accent" : winner ? "textDim" : "text"}
        tabular
      >
        {live ? "LIVE" : isCompleted(match) ? score : "–"}
      </Txt>
    </Press>
  );
}

const makeStyles = (theme: Theme) => {
  // The height is fixed, and the same as that of a name, to keep the rows level. The width is only
  // a minimum, so a long score can widen its column.
  const cell = {
    minWidth: touchSize,
    height: touchSize,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: space.xs,
    borderRadius: radius.s,
  } as const;
  return StyleSheet.create({
    names: { maxWidth: "36%", gap: space.xs },
    name: { height: touchSize, justifyContent: "center" },
    scroller: { flex: 1 },
    column: { gap: space.xs },
    cell,
    self: { ...cell, backgroundColor: theme.surfaceMuted, opacity: 0.35 },
    won: { backgroundColor: theme.accentTint },
    lost: { backgroundColor: theme.surfaceMuted },
    live: { borderWidth: 1, borderColor: theme.accent },
  });
};
