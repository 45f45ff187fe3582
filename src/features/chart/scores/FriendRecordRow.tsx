/*
 * Shows one followed player's best score in a row with several press targets. The row itself runs
 * `onPress`, the avatar and the name both open the player's profile, and the replay button opens
 * the recording.
 */
import { Pressable, StyleSheet } from "react-native";
import type { FriendRecord } from "@/api/records/songs";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import { openReplay } from "@/kit/score/shownPlay";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Avatar } from "@/ui/Avatar";
import { Press } from "@/ui/Press";
import { Column, listRow } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { chartLine } from "../chart";
import type { ChartFacts } from "../clean";
import { ScoreLine } from "./ScoreLine";
import { spokenScore } from "./scores";

type FriendRecordRowProps = {
  rec: FriendRecord;
  chart: ChartFacts;
  onPress: () => void;
};

export function FriendRecordRow({ rec, chart, onPress }: FriendRecordRowProps) {
  const { username, avatar } = rec.user;
  // A player without a replay gives an empty object, so `url` is undefined and the button is left
  // out. The replay brings its own `play_id`, which is the one passed on, not the id of the best
  // score.
  const { url, play_id } = rec.highest_replay ?? {};
  const openProfile = () => openPath(links.profile({ id: rec.user.id }));
  return (
    <Press
      role="none"
      label={`${username}: ${spokenScore(rec.best)}`}
      onPress={onPress}
      style={listRow}
    >
      <Press label={`Open ${username}’s profile`} hitSlop={6} onPress={openProfile}>
        <Avatar image={avatar} size={32} letterOf={username} />
      </Press>
      <Column fill gap="xxs">
        {/* Screen readers get the same button from the avatar. */}
        <Pressable
          accessible={false}
          tabIndex={-1}
          hitSlop={4}
          onPress={openProfile}
          style={styles.name}
        >
          <Txt kind="label" numberOfLines={1}>
            {username}
          </Txt>
        </Pressable>
        <ScoreLine record={rec.best} broken="BREAK" size="xs" />
      </Column>
      {!!url && (
        <ReplayButton
          iconOnly
          label={`Watch ${username}’s replay`}
          onPress={() =>
            openReplay({ url, title: `${chartLine(chart)} · ${username}`, playId: play_id })
          }
        />
      )}
    </Press>
  );
}

/**
 * Without `flex-start` the name would stretch across the column and take presses meant for the
 * row. The maximum width keeps a long name inside the column, where it is cut to one line.
 */
const styles = StyleSheet.create({
  name: { alignSelf: "flex-start", maxWidth: "100%" },
});
