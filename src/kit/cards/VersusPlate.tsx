/*
 * Shows a series as two mirrored sides with the score between them. `VersusPlate` works out one
 * number of marks for both sides and one sentence for screen readers; `Side` draws name, details
 * and marks, and `Portrait` the picture or an initial. A player may be missing throughout, and
 * placeholders then keep the layout whole.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { type Contender, contenderLine, gamesShown, spokenVersus } from "./versus";

type VersusPlateProps = {
  player1?: Contender | null;
  player2?: Contender | null;
  p1Wins: number;
  p2Wins: number;
  bestOf: number;
  subtitle?: string;
};

/** Two players and how their series stands. */
export function VersusPlate(props: VersusPlateProps) {
  const { player1, player2, p1Wins, p2Wins, bestOf, subtitle } = props;
  // Both sides share this number, so their rows of marks are equally long. It comes from
  // `gamesShown` and not straight from `bestOf`, which may be far too large to draw.
  const games = gamesShown(bestOf, p1Wins, p2Wins);
  // The comparisons include a tie: at 2–2 both numbers take the accent, at 3–1 just the left one.
  return (
    <Column gap="s">
      <Row gap="s" align="stretch" {...spoken(spokenVersus(player1, p1Wins, player2, p2Wins))}>
        <Side player={player1} wins={p1Wins} games={games} />
        <View style={{ alignSelf: "center" }}>
          <Txt kind="title" color="textDim" align="center" tabular>
            <Txt kind="title" color={p1Wins >= p2Wins ? "accent" : "textDim"}>
              {p1Wins}
            </Txt>
            –
            <Txt kind="title" color={p2Wins >= p1Wins ? "accent" : "textDim"}>
              {p2Wins}
            </Txt>
          </Txt>
          <Txt kind="eyebrow" color="textDim" align="center">
            SERIES
          </Txt>
        </View>
        <Side player={player2} wins={p2Wins} games={games} mirrored />
      </Row>
      {!!subtitle && (
        <Txt kind="eyebrow" color="textDim" align="center">
          {subtitle}
        </Txt>
      )}
    </Column>
  );
}

type SideProps = {
  player?: Contender | null;
  wins: number;
  games: number;
  /** Runs from right to left, so that both sides fill towards the middle. */
  mirrored?: boolean;
};

function Side({ player, wins, games, mirrored }: SideProps) {
  const styles = useThemedStyles(makeStyles);
  // The empty object lets a player who is null or undefined be read like one without a name, and
  // both end up as "TBD".
  const { name } = player ?? {};
  // False on the left side, which a style prop ignores.
  const direction = mirrored && styles.mirrored;
  const align = mirrored ? "right" : "left";
  // Marks are filled from the outer edge: 3 wins of 5 games colour places 0, 1 and 2, and the
  // reversed row puts place 0 at the far right. Wins beyond `games` have no mark.
  return (
    <Column fill gap="s" justify="space-between">
      <Row gap="s" style={direction}>
        <Portrait player={player} />
        <Column fill>
          <Txt kind="label" numberOfLines={1} align={align}>
            {name || "TBD"}
          </Txt>
          <Txt kind="caption" color="textDim" numberOfLines={2} align={align}>
            {contenderLine(player ?? {})}
          </Txt>
        </Column>
      </Row>
      <Row gap="xs" wrap style={direction}>
        {Array.from({ length: games }, (_, game) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the marks have nothing but their place
          <View key={game} style={[styles.pip, game < wins && styles.won]} />
        ))}
      </Row>
    </Column>
  );
}

/**
 * Spreading the name splits it into whole characters, where `name[0]` could cut an emoji in half.
 * An empty or missing name has no first character and gives "?"; "mina" gives "M".
 */
function Portrait({ player }: Pick<SideProps, "player">) {
  const styles = useThemedStyles(makeStyles);
  const picture = fullImageUrl(player?.avatar);
  if (picture) return <Picture source={picture} style={styles.portrait} />;
  return (
    <View style={styles.portrait}>
      <Txt kind="heading" color="accent">
        {[...(player?.name ?? "")][0]?.toUpperCase() ?? "?"}
      </Txt>
    </View>
  );
}

/**
 * `portrait` serves both the picture and the box around the initial, so the two are the same size.
 * `won` changes just the colour and must follow `pip` in the style list.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    mirrored: { flexDirection: "row-reverse" },
    portrait: {
      width: 34,
      height: 34,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.s,
      backgroundColor: theme.accentTint,
    },
    pip: { width: 20, height: 5, borderRadius: radius.full, backgroundColor: theme.surfaceMuted },
    won: { backgroundColor: theme.accent },
  });
