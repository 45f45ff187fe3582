import type { VenueActivityMember } from "@/api/records/venueActivity";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { authorName } from "@/kit/people/authorName";
import { oneDecimal } from "@/lib/figures";
import { durationLabel } from "@/lib/time/ages";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Facts } from "../Facts";
import { RankBars } from "../RankBars";

/** What one member did at the venue. */
export const MemberDetail = ({ member }: { member: VenueActivityMember }) => (
  <Card
    title={authorName(member.username)}
    description="The selected range only. Recorded plays are inferred from reliable timestamps inside attendance windows."
    right={
      <Button
        small
        variant="secondary"
        role="link"
        label="Open profile"
        onPress={() => openPath(links.profile({ id: member.user_id }))}
      />
    }
  >
    <Facts
      facts={{
        "Time here": durationLabel(member.total_minutes),
        "Average visit": durationLabel(member.avg_session_minutes),
        "Recorded plays": member.inferred_plays,
        "Plays / hour": oneDecimal(member.plays_per_hour),
      }}
    />
    <AdminSubsection title="Mode mix">
      <RankBars
        rows={[
          { label: "Single", value: member.single_plays },
          { label: "Double", value: member.double_plays },
          { label: "CoOp", value: member.coop_plays },
          { label: "Other", value: member.other_plays },
        ]}
      />
    </AdminSubsection>
    <AdminSubsection title="Most-played levels">
      <RankBars
        rows={member.top_levels.map(({ mode, level, plays }) => ({
          label: `${mode} ${level}`,
          value: plays,
        }))}
      />
    </AdminSubsection>
  </Card>
);
