/*
 * Draws the dashed card that opens the composer for the player's own pick. Whether `pick` is there
 * settles the title, the hint and the icon together, so the three always agree. The card holds no
 * state and leaves opening the sheet to `onPress`.
 */
import { StyleSheet, View } from "react-native";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { displaySongTitle } from "@/i18n/songTitles";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * Null and undefined look the same here: a pick that is still being looked up shows the
 * invitation, just as having none does.
 */
type InviteCardProps = { pick?: SongOfWeekPick | null; onPress: () => void };

/** Asks the player for a song, or shows which one they have picked. */
export function InviteCard({ pick, onPress }: InviteCardProps) {
  const styles = useThemedStyles(makeStyles);
  const title = pick ? "Edit your pick" : "Pick yours";
  const hint = pick
    ? displaySongTitle(pick.song_title_snapshot)
    : "Tell the dojo what you’re grinding this week";
  return (
    <Press onPress={onPress} style={styles.card}>
      <View style={styles.icon}>
        <IconSymbol name={pick ? "pencil" : "plus"} size={20} color="textOnAccent" />
      </View>
      <Txt kind="label" weight="800" align="center" style={styles.title}>
        {title}
      </Txt>
      <Txt kind="caption" color="textMuted" align="center" numberOfLines={2}>
        {hint}
      </Txt>
    </Press>
  );
}

/**
 * The height is a minimum, so larger system text can make the card grow instead of cutting off the
 * hint. The capitals come from `textTransform`, which leaves the strings in the code in ordinary
 * case.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      width: 156,
      // As high as a full card, so that the page doesn't grow when those arrive.
      minHeight: 214,
      alignItems: "center",
      justifyContent: "center",
      gap: space.s,
      padding: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.accent,
    },
    icon: {
      width: 40,
      height: 40,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      backgroundColor: theme.accent,
    },
    title: { textTransform: "uppercase" },
  });
