import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { followedPlayersQuery } from "@/kit/embeds/queries";
import { othersAmong } from "@/kit/people/othersAmong";
import { PersonRow } from "@/kit/people/PersonRow";
import { type Person, useUserSearch } from "@/kit/people/userSearch";
import { BottomSheet } from "@/ui/BottomSheet";
import { IconSymbol } from "@/ui/IconSymbol";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type PlayerPickerSheetProps = {
  visible: boolean;
  onClose: () => void;
  onPick: (player: Person) => void;
  meId: string;
};

/** Chooses a rival among the players that the viewer follows, or by name. */
export const PlayerPickerSheet = ({ visible, onClose, ...rest }: PlayerPickerSheetProps) => (
  <BottomSheet
    visible={visible}
    onClose={onClose}
    title={t("rival.pickRival")}
    dim={0.6}
    scroll={false}
  >
    <Players {...rest} />
  </BottomSheet>
);

/** Mounted only while the sheet is open, so the search always starts empty. */
function Players({ onPick, meId }: Pick<PlayerPickerSheetProps, "onPick" | "meId">) {
  const { theme } = useTheme();
  const [text, setText] = useState("");
  const { term, searching, ...found } = useUserSearch(text, 220);
  const following = useQuery(followedPlayersQuery(meId));
  const { data, ...query } = searching ? found : following;
  return (
    <>
      <View style={styles.head}>
        <SearchField
          value={text}
          onChangeText={setText}
          placeholder="Search by username"
          busy={query.isFetching}
          autoFocus
        />
        <Txt kind="eyebrow" color="textDim" role="heading">
          {searching ? "Search results" : "Following"}
        </Txt>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        <QueryView
          query={{ ...query, data: data && othersAmong(data, meId).slice(0, mostShown) }}
          errorText="Could not load players."
          empty={
            <Txt kind="small" color="textMuted" align="center" style={styles.empty}>
              {searching
                ? `No players matching "${term}".`
                : "You aren’t following anyone yet — search by username to find a rival."}
            </Txt>
          }
        >
          {(players) =>
            players.map((player) => (
              <QuietBoundary key={player.id}>
                <PersonRow
                  wide
                  person={{ username: player.username, avatar: player.avatar }}
                  name={player.username || "—"}
                  onPress={() => onPick(player)}
                  right={<IconSymbol name="chevron.right" size={20} color={theme.textDim} />}
                />
              </QuietBoundary>
            ))
          }
        </QueryView>
      </ScrollView>
    </>
  );
}

/** The rows are drawn all at once. */
const mostShown = 60;

const styles = StyleSheet.create({
  head: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.s },
  // A fixed height, so that the search field doesn't move when the players change.
  list: { height: 460, flexGrow: 0, flexShrink: 1 },
  empty: { padding: space.xl },
});
