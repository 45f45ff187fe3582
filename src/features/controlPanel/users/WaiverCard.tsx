/*
 * Shows one signed waiver with the details that were given on it, leaving out those that are
 * empty.
 */
import type { SignedWaiver } from "@/api/records/adminUsers";
import { Card } from "@/ui/Card";
import { Txt } from "@/ui/Txt";
import { emergencyContact } from "./accounts";

export function WaiverCard({ w }: { w: SignedWaiver }) {
  // Only later versions are named: 2 adds " · v2", while 1 adds nothing, and neither does a
  // missing one, as NaN is not above 1.
  const version = Number(w.requirement_version) > 1 ? ` · v${w.requirement_version}` : "";
  // The keys are the labels, and their order here is the order on the card.
  const lines = {
    Name: w.signed_name,
    DOB: w.date_of_birth,
    Address: w.address,
    Email: w.email,
    Emergency: emergencyContact(w),
  };
  return (
    <Card small>
      <Txt kind="small" weight="700">
        {w.event_title} — {w.requirement_title}
      </Txt>
      <Txt kind="caption" color="textDim">
        signed {w.signed_at}
        {version}
      </Txt>
      {Object.entries(lines).map(
        ([label, value]) =>
          !!value && (
            <Txt key={label} kind="small">
              <Txt kind="small" color="textMuted">
                {label}:{" "}
              </Txt>
              {value}
            </Txt>
          ),
      )}
    </Card>
  );
}
