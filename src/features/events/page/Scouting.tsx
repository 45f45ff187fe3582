/*
 * Shows a small scouting card for each listed player and opens the full report on a tap. One query
 * fetches the cards for the event's guests, and the players passed in only choose which of them
 * are drawn. The sheet draws on the same result, so opening it needs no query of its own.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CommunityEvent, EventAttendee } from "@/api/records/events";
import { displayUsername } from "@/kit/people/systemAccount";
import { MiniScoutCard } from "@/kit/scouting/MiniScoutCard";
import { ScoutCardSheet } from "@/kit/scouting/ScoutCardSheet";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { eventScoutingQuery } from "../queries";

type ScoutingProps = {
  id: string;
  event: CommunityEvent;
  /**
   * Those left by the filter and day in force. A player without a card in the result is skipped.
   */
  players: readonly EventAttendee[];
};

/** How well the guests play. */
export function Scouting({ id, event, players }: ScoutingProps) {
  // Of everybody, so that another filter loads nothing.
  const userIds = (event.attendees ?? [])
    .filter(({ status, user_id }) => status !== "declined" && user_id)
    .map(({ user_id }) => user_id);
  const cards = usePageQuery(eventScoutingQuery(id, userIds));
  // The player whose report is open, undefined when none is. It holds the attendee as it came, and
  // named is applied only for drawing.
  const [scouted, setScouted] = useState<EventAttendee>();
  return (
    <>
      <Txt kind="small" color="textMuted">
        What each player actually brings — attribute spread, comfort levels, and specialities. Tap a
        card for the full report.
      </Txt>
      <QueryView query={cards} errorText="Could not load the scouting report.">
        {(found) => (
          <>
            <Row wrap gap="s" align="stretch">
              {players
                .filter(({ user_id }) => found.has(user_id))
                .map((player) => (
                  <View key={player.user_id} style={styles.cell}>
                    <MiniScoutCard
                      player={named(player)}
                      scout={found.get(player.user_id)}
                      onPress={() => setScouted(player)}
                    />
                  </View>
                ))}
            </Row>
            <ScoutCardSheet
              visible={!!scouted}
              player={scouted && named(scouted)}
              scout={scouted && found.get(scouted.user_id)}
              onClose={() => setScouted(undefined)}
            />
          </>
        )}
      </QueryView>
    </>
  );
}

/**
 * Makes a copy with the username to display, leaving the attendee in the event unchanged. The
 * user_id stays the same, and it is what the cards are looked up by.
 */
const named = (player: EventAttendee) => ({
  ...player,
  username: displayUsername(player.username),
});

/**
 * A basis of 45% lets two cards fit but not three, and they grow to fill the row. The 49% limit
 * keeps a lone last card from stretching across it.
 */
const styles = StyleSheet.create({
  // Two in a row, with the gap between them.
  cell: { flexBasis: "45%", flexGrow: 1, maxWidth: "49%" },
});
