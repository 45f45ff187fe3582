/*
 * Turns a venue access record into up to two titled cards, one for discounts and one for day
 * passes. Each section depends on its own list, so a missing or empty list leaves no heading
 * behind, and a member with neither sees nothing.
 */
import type { VenueAccess } from "@/api/records/venueAccess";
import { formatDate } from "@/lib/time/dates";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";

/** What else a member has: discounts and day passes. */
export function Holdings({ discounts = [], day_passes = [] }: VenueAccess) {
  // Discounts are keyed by their three shown fields, so two equal in all three would share a key.
  // A discount of 20 for "all" with the note "Staff" reads "20% off everything — Staff".
  return (
    <>
      {discounts.length > 0 && (
        <Section title="YOUR DISCOUNTS">
          <Card small>
            {discounts.map(({ discount_percent, applies_to, note }) => (
              <Txt key={`${applies_to} ${discount_percent} ${note}`}>
                {discount_percent}% off {applies_to === "all" ? "everything" : applies_to}
                {note ? ` — ${note}` : ""}
              </Txt>
            ))}
          </Card>
        </Section>
      )}
      {day_passes.length > 0 && (
        <Section title="YOUR DAY PASSES">
          <Card small>
            {day_passes.map(({ id, pass_date, status }) => (
              <Row key={id} gap="m" justify="space-between">
                <Txt>{formatDate(pass_date) || "—"}</Txt>
                <Txt kind="small" weight="700" color={status === "used" ? "textDim" : "success"}>
                  {status?.toUpperCase()}
                </Txt>
              </Row>
            ))}
          </Card>
        </Section>
      )}
    </>
  );
}
