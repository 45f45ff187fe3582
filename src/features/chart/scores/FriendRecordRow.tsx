import { StyleSheet } from "react-native";
import type { FriendRecord } from "@/api/records/songs";
import { ReplayButton } from "@/kit/replay/ReplayButton";
import { openReplay } from "@/kit/score/playViewer";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Avatar } from "@/ui/Avatar";
import { Press } from "@/ui/Press";
import { Column, listRow } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { type ChartFacts, chartLine } from "../chart";
import { ScoreLine } from "./ScoreLine";

type FriendRecordRowProps = {
  rec: FriendRecord;
  chart: ChartFacts;
  onPress: () => void;
};

export function FriendRecordRow(props: FriendRecordRowProps) {
  const { rec, chart, onPress } = props;
  const { username, avatar } = rec.user;
  const { url, play_id } = rec.highest_replay ?? {};
  const openProfile = () => openPath(links.profile({ name: username }));
  return (
    <Press role="none" onPress={onPress} style={listRow}>
      <Press label={`Open ${username}’s profile`} hitSlop={6} onPress={openProfile}>
        <Avatar image={avatar} size={32} letterOf={username} />
      </Press>
      <Column fill gap="xxs">
        <Press hitSlop={4} onPress={openProfile} style={styles.name}>
          <Txt kind="label" numberOfLines={1}>
            {username}
          </Txt>
        </Press>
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

const styles = StyleSheet.create({
  name: { alignSelf: "flex-start", maxWidth: "100%" },
});
