/*
 * Offers the players that the viewer follows as suggestions and finds others by a typed name. Both
 * lists are given the same options, so a row looks and acts alike in either. A press hands the
 * player to onPick and does nothing else: the parent has to close the sheet through visible.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { followedPlayersQuery } from "@/kit/embeds/queries";
import { FoundPlayer } from "@/kit/people/FoundPlayer";
import { PlayerChoices } from "@/kit/people/PlayerChoices";
import { PlayerFinder } from "@/kit/people/PlayerFinder";
import { displayUsername } from "@/kit/people/systemAccount";
import type { Person } from "@/kit/people/userSearch";
import { BottomSheet } from "@/ui/BottomSheet";
import { Section } from "@/ui/Section";
import { space } from "@/ui/scale";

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
  const [text, setText] = useState("");
  // HeadToHeadScreen invalidates this same query after a pick. Both must build it from the
  // viewer's id, or the list here would not be refreshed.
  const following = useQuery(followedPlayersQuery(meId));
  // Spread into the finder and the followed list alike, so a change here reaches both. The
  // viewer's id in taken keeps them from being their own rival.
  const choices = {
    taken: [meId],
    // The rows are drawn all at once.
    most: 60,
    children: (player: Person) => (
      <FoundPlayer
        player={player}
        name={displayUsername(player.username) || "—"}
        onPress={() => onPick(player)}
      />
    ),
  };
  return (
    <View style={styles.content}>
      <PlayerFinder
        {...choices}
        text={text}
        onChangeText={setText}
        placeholder="Search by username"
        autoFocus
        title="SEARCH RESULTS"
        nobody={(term) => `No players matching "${term}".`}
        listHeight={460}
        suggestions={
          <Section title="FOLLOWING">
            <PlayerChoices
              {...choices}
              query={following}
              nobody="You aren’t following anyone yet — search by username to find a rival."
            />
          </Section>
        }
      />
    </View>
  );
}

/**
 * Views in React Native don't shrink by default, and this sheet has its own scrolling turned off.
 * Without flexShrink, long content could run past the sheet's edge.
 */
const styles = StyleSheet.create({ content: { flexShrink: 1, paddingHorizontal: space.l } });
