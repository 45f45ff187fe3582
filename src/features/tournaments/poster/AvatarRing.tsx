/*
 * Draws a centred row of round avatars, twelve at most, and closes it with a disc that counts the
 * players left over. The whole row is hidden from screen readers.
 */
import { StyleSheet, View } from "react-native";
import type { TournamentPlayer } from "@/api/records/tournaments";
import { Avatar } from "@/ui/Avatar";
import { Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

const most = 12;
/**
 * The full width of a disc, border included, so the avatar inside is given 30 - 2 * 1 = 28.
 */
const size = 30;
const border = 1;

/** The first players, each overlapping the one before, and how many more there are. */
export function AvatarRing({ players }: { players: readonly TournamentPlayer[] }) {
  const styles = useThemedStyles(makeStyles);
  // Zero or less while everybody fits: 12 players give 0 and no extra disc, 15 give 3 and "+3".
  const others = players.length - most;
  return (
    <Row aria-hidden style={styles.ring}>
      {players.slice(0, most).map(({ id, name, avatar }) => (
        <View key={id} style={styles.disc}>
          <Avatar image={avatar} letterOf={name || "?"} size={size - 2 * border} />
        </View>
      ))}
      {others > 0 && (
        <View style={styles.disc}>
          <Txt kind="caption" weight="800" color="accent" allowFontScaling={false}>
            {`+${others}`}
          </Txt>
        </View>
      )}
    </Row>
  );
}

/**
 * Each disc is pulled left by this much, so one more widens the row by 30 - 10 = 20. The ring's
 * left padding is the same, which makes up for the pull on the first disc.
 */
const overlap = 10;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    ring: { alignSelf: "center", paddingLeft: overlap },
    disc: {
      width: size,
      height: size,
      marginLeft: -overlap,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: border,
      borderColor: theme.accent,
      backgroundColor: theme.card,
    },
  });
