/*
 * Puts a prompt, the outcome of the last refresh and the button that starts one into a tinted
 * block. Its props are the refresh hook's own result, which the caller spreads in, so a field
 * renamed in the hook has to be renamed here as well. It keeps no state.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "@/ui/Button";
import { rowWords } from "@/ui/ItemRow";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { NoteLine } from "./NoteLine";
import type { Phoenix1Refresh } from "./useRefreshPhoenix1";

export function RefreshBlock({ busy, note, refresh }: Phoenix1Refresh) {
  const styles = useThemedStyles(makeStyles);
  // The note sits in the text column, which is above the button once the block wraps, so a note
  // that vanished would move the button. The hook keeps the old note during a refresh for that
  // reason.
  return (
    <View style={styles.block}>
      <Column gap="xs" style={styles.words}>
        <Txt kind="label" weight="700">
          Just played on Phoenix 1?
        </Txt>
        <Txt kind="small" color="textMuted">
          Refresh here to pull your latest archived Phoenix 1 scores across. Otherwise this updates
          overnight on its own.
        </Txt>
        <NoteLine note={note} busy={busy} />
      </Column>
      <Button
        variant="outline"
        label="Refresh Phoenix 1 archive"
        busyLabel="Refreshing…"
        busy={busy}
        onPress={refresh}
      />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    block: {
      flexDirection: "row",
      flexWrap: "wrap",
      alignItems: "center",
      gap: space.m,
      padding: space.l,
      borderRadius: radius.l,
      backgroundColor: theme.surfaceMuted,
    },
    // On a narrow screen the button goes below.
    words: { ...rowWords, flexBasis: 240 },
  });
