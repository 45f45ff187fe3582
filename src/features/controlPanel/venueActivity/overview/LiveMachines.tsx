/*
 * Draws one row per machine: a dot, the name, how many play, and their faces. The text goes by
 * active_count and the pictures by active_users, cut off at four, so six players read as "6
 * playing" beside four faces.
 */
import type { LiveMachine } from "@/api/records/venueActivity";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { Dot } from "@/ui/Dot";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { MemberAvatar } from "../MemberAvatar";

/** The cabinets, and who plays on them now. */
export function LiveMachines({ machines }: { machines: readonly LiveMachine[] }) {
  if (!machines.length) return <AdminEmpty>No machines configured.</AdminEmpty>;
  // A blank name becomes "Cabinet". A count of 0, or none at all, gives both the dim dot and
  // "Available".
  return machines.map(({ id, name, active_count, active_users }) => (
    <QuietBoundary key={id}>
      <Row gap="m">
        <Dot color={active_count > 0 ? "accent" : "textDim"} />
        <Column fill>
          <Txt kind="label" numberOfLines={2}>
            {name || "Cabinet"}
          </Txt>
          <Txt kind="small" color="textMuted">
            {active_count ? `${active_count} playing` : "Available"}
          </Txt>
        </Column>
        <Row gap="xs">
          {active_users.slice(0, 4).map(({ user_id, avatar }) => (
            <MemberAvatar key={user_id} image={avatar} size={28} />
          ))}
        </Row>
      </Row>
    </QuietBoundary>
  ));
}
