/*
 * Lists the followed players' records in one card, a row for each. Rows are keyed by the player's
 * id, so `records` may hold a player only once. An empty list still draws the section, with a
 * count of 0.
 */
import type { FriendRecord } from "@/api/records/songs";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import type { ChartFacts } from "../clean";
import { FriendRecordRow } from "./FriendRecordRow";

type FriendsSectionProps = {
  records: readonly FriendRecord[];
  chart: ChartFacts;
  onRowPress: (record: FriendRecord) => void;
};

/** The best scores of the players the viewer follows, in the service's order. */
export function FriendsSection({ records, chart, onRowPress }: FriendsSectionProps) {
  return (
    <Section title="FRIENDS" count={records.length}>
      <Card padded={false}>
        {records.map((record) => (
          <QuietBoundary key={record.user.id}>
            <FriendRecordRow rec={record} chart={chart} onPress={() => onRowPress(record)} />
          </QuietBoundary>
        ))}
      </Card>
    </Section>
  );
}
