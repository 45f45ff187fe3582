/*
 * Shows a signed-in member's access to a venue: the state of membership, day passes and discounts,
 * directions to the door and a way to buy or manage access. One query, keyed by venue and user,
 * supplies the access record, which is handed down to the parts that draw it. Administrators also
 * get the queue of visit applications on top. Without a venue or a user nothing is asked for and a
 * short text stands in.
 */
import type { VenueAccess } from "@/api/records/venueAccess";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { PAYMENTS_ENABLED } from "@/shell/access";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { openOnWebsite, WEBSITE_HOST } from "@/shell/website";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf, thin } from "@/ui/colors";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Settled } from "@/ui/Settled";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { venueAccessQuery } from "../membership/queries";
import { VenueMembershipDetails } from "../membership/VenueMembershipDetails";
import { DojoDirectionsVideo } from "./DojoDirectionsVideo";
import { VisitApplicationsQueue } from "./VisitApplicationsQueue";

type AccessTabProps = {
  /** Empty if no venue is known. */
  venueSlug: string;
  /**
   * Decides only whether the applications queue is mounted; the rest of the tab is the same for
   * everybody.
   */
  isAdmin: boolean;
};

/**
 * Serves two cases, a venue or user that is not known and a query that failed.
 */
const unavailable = "Membership info unavailable.";

/** Where a member stands at the venue, and the way there. */
export function AccessTab({ venueSlug, isAdmin }: AccessTabProps) {
  const { user } = useAuth();
  const enabled = !!venueSlug && !!user;
  // Hooks must run on every render, so this stands before the early return. The empty user id is
  // just a filler for the key: enabled is false then, and no request goes out.
  const query = usePageQuery({ ...venueAccessQuery(venueSlug, user?.id ?? ""), enabled });
  if (!enabled) {
    return (
      <Txt color="textMuted" align="center">
        {unavailable}
      </Txt>
    );
  }
  // The queue runs its own query, so for members who are no administrators that query never starts
  // from here. The other parts wait for the access record.
  return (
    <QueryView query={query} errorText={unavailable}>
      {(access) => (
        <Settled gap="l">
          {isAdmin && <VisitApplicationsQueue venueSlug={venueSlug} />}
          <AccessCard access={access} />
          <Entitlements access={access} />
          <DojoDirectionsVideo />
          <ManageAccess hasAccess={!!access.has_access} />
        </Settled>
      )}
    </QueryView>
  );
}

/**
 * The colour follows has_access alone, green or amber, while the contents depend on whether there
 * is a subscription. The two are read separately, so details of a subscription can stand on an
 * amber card.
 */
function AccessCard({ access }: { access: VenueAccess }) {
  const { theme } = useTheme();
  // The default spares the count below a check for undefined. The count takes in all passes,
  // whatever their status.
  const { has_access, subscription, day_passes = [] } = access;
  const { ink, tint } = markOf(theme, has_access ? "green" : "amber");
  return (
    <Card style={{ backgroundColor: tint, borderColor: thin(ink, 0.4) }}>
      {subscription ? (
        <VenueMembershipDetails access={access} subscription={subscription} />
      ) : (
        <Column gap="xs">
          <Txt kind="title">{has_access ? "Active access" : "No active access"}</Txt>
          {day_passes.length > 0 && (
            <Txt color="textMuted">{plural(day_passes.length, "day pass", "day passes")}</Txt>
          )}
        </Column>
      )}
    </Card>
  );
}

function Entitlements({ access: { day_passes = [], discounts = [] } }: { access: VenueAccess }) {
  // Each section appears only if it has rows, so no title stands alone. Only the exact status
  // active is green; a pass without a status shows its date and no word. Discounts have no id
  // here, so their key is built from target, percentage and note, and a missing percentage shows a
  // dash.
  return (
    <>
      {day_passes.length > 0 && (
        <Section title={t("checkin.dayPasses")}>
          {day_passes.map(({ id, pass_date, status }) => (
            <Row key={id} gap="m" justify="space-between">
              <Txt tabular>{pass_date}</Txt>
              <Txt kind="small" weight="700" color={status === "active" ? "green" : "textDim"}>
                {status?.toUpperCase()}
              </Txt>
            </Row>
          ))}
        </Section>
      )}
      {discounts.length > 0 && (
        <Section title={t("checkin.discounts")}>
          {discounts.map(({ discount_percent, applies_to, note }) => (
            <Row key={`${applies_to} ${discount_percent} ${note}`} gap="m" justify="space-between">
              <Txt>
                {discount_percent ?? "—"}% off {applies_to}
              </Txt>
              <Txt kind="small" color="textMuted" align="right" style={{ flexShrink: 1 }}>
                {note}
              </Txt>
            </Row>
          ))}
        </Section>
      )}
    </>
  );
}

function ManageAccess({ hasAccess }: { hasAccess: boolean }) {
  // With payments enabled the button opens the membership page inside the app.
  if (PAYMENTS_ENABLED) {
    return (
      <Button
        block
        role="link"
        label={hasAccess ? "Manage membership" : "Buy a day pass or membership"}
        onPress={() => openPath(links.membership())}
      />
    );
  }
  // Otherwise the card explains where access is managed and its button leads to the website. The
  // void marks the result of that call as deliberately not awaited.
  return (
    <Card>
      <Txt color="textMuted">
        Dojo memberships and day passes are managed on the Tavoro website, not in this app.
      </Txt>
      <Button
        variant="quiet"
        role="link"
        icon="arrow.up.right.square"
        label={`${hasAccess ? "Manage membership" : "Day passes & membership"} on ${WEBSITE_HOST}`}
        accessibilityLabel={`Manage membership on ${WEBSITE_HOST} in your browser`}
        onPress={() => void openOnWebsite("membership")}
      />
    </Card>
  );
}
