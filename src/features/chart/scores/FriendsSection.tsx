import type { FriendRecord } from "@/api/records/songs";
import type { Replay } from "@/kit/score/usePlayViewer";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import type { ChartFacts } from "../chart";
import { FriendRecordRow } from "./FriendRecordRow";

type FriendsSectionProps = {
  records: readonly FriendRecord[];
  chart: ChartFacts;
  onRowPress: (record: FriendRecord) => void;
  onReplayPress: (replay: Replay) => void;
  onProfilePress: (username: string) => void;
};

/** The bests of the players whom the viewer follows, in the service's order. */
export function FriendsSection({ records, onRowPress, ...rest }: FriendsSectionProps) {
  return (
    <Section title="FRIENDS" count={records.length}>
      <Card padded={false}>
        {records.map((record) => (
          <QuietBoundary key={record.user?.id}>
            <FriendRecordRow rec={record} onPress={() => onRowPress(record)} {...rest} />
          </QuietBoundary>
        ))}
      </Card>
    </Section>
  );
}
