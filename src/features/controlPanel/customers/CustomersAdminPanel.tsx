/*
 * Draws the admin card of a venue's customers from one query, which feeds the plan line in the
 * header, the metric strip and the rows. The panel holds two pieces of state: the search text and
 * the id of the opened customer. A press on a row hands its user id up through `onOpen`, and the
 * detail sheet stays mounted for as long as that id is set. Searching narrows the rows alone; the
 * metrics are still counted over the whole list.
 */
import { memo, useState } from "react";
import type { Id } from "@/api/address";
import type { VenueCustomer } from "@/api/records/customers";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { shortPence } from "@/lib/money";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { Unhurried } from "@/ui/Unhurried";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { CustomerDetailSheet } from "./CustomerDetailSheet";
import { customersQuery } from "./queries";
import { customerCounts, customerLine, statusChip } from "./rules";

/** Everybody who pays the venue, and at which rate. */
export function CustomersAdminPanel() {
  const query = useDailyQuery(customersQuery);
  const now = useNow();
  const [search, setSearch] = useState("");
  const [opened, setOpened] = useState<Id>();
  // Until the first answer is there `query.data` is undefined. The empty object lets the header
  // fall back to its general description instead of failing on `plan`.
  const { plan, grace_days } = query.data ?? {};
  const term = search.trim().toLowerCase();
  // A missing name yields undefined, which `some` takes for no match. `term` is already in lower
  // case, so the names have to be lowered too.
  const isFound = ({ display_name, username }: VenueCustomer) =>
    [display_name, username].some((name) => name?.toLowerCase().includes(term));
  return (
    <Card
      title="Customers"
      description={
        plan
          ? `${plan.name || "Membership"}: ${shortPence(plan.advertised_amount)} advertised · ${shortPence(plan.locked_amount)} locked${grace_days ? ` · ${grace_days}-day renewal window` : ""}`
          : "Members, bank-transfer payers, and recent day-pass visitors."
      }
    >
      <QueryView query={query} errorText="Failed to load customers">
        {({ customers }) => {
          // Blank input trims to an empty term and leaves the list whole; " Ann " looks for "ann".
          const found = term ? customers.filter(isFound) : customers;
          return (
            <>
              <AdminMetricStrip metrics={customerCounts(customers, now)} />
              <SearchField
                accessibilityLabel="Search"
                placeholder="Name or username…"
                value={search}
                onChangeText={setSearch}
              />
              <Unhurried>
                <Column>
                  <InTurn>
                    {found.map((customer) => (
                      <CustomerRow
                        key={customer.user_id ?? `m-${customer.member_id}`}
                        customer={customer}
                        onOpen={setOpened}
                      />
                    ))}
                  </InTurn>
                </Column>
                {!found.length && <AdminEmpty>No customers match.</AdminEmpty>}
              </Unhurried>
            </>
          );
        }}
      </QueryView>
      {opened !== undefined && (
        <CustomerDetailSheet userId={opened} onClose={() => setOpened(undefined)} />
      )}
    </Card>
  );
}

/**
 * A kind that isn't listed here is still shown, under its raw name.
 */
const kindLabels = new Map([
  ["website", "WEB"],
  ["bank", "BANK"],
  ["day_pass", "PASS"],
]);

/**
 * `onOpen` is given the state setter itself, whose identity React keeps between renders. An arrow
 * made anew in the panel would defeat the `memo` below, and each typed letter would render the
 * whole list again.
 */
type CustomerRowProps = { customer: VenueCustomer; onOpen: (userId: Id) => void };

/** One of hundreds, between which somebody is typing a name. */
const CustomerRow = memo(function CustomerRow({ customer, onOpen }: CustomerRowProps) {
  const { user_id, display_name = "", avatar, kinds } = customer;
  // The row reads the clock itself. Handed down as a prop, a new time would count as a changed row
  // for `memo`.
  const status = statusChip(customer, useNow());
  const row = (
    <Row gap="m" style={{ paddingVertical: space.s }}>
      <Avatar size={36} image={avatar} letterOf={display_name} />
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {display_name}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {customerLine(customer)}
        </Txt>
        <Row wrap gap="xs">
          <Pill color={status.color} border={status.color}>
            {status.label}
          </Pill>
          {kinds?.map((kind) => (
            <Pill key={kind} color="textMuted">
              {kindLabels.get(kind) ?? kind}
            </Pill>
          ))}
        </Row>
      </Column>
    </Row>
  );
  // The sheet is opened by user id, so a customer who has just a `member_id` gets a plain row that
  // can't be pressed.
  return user_id ? <Press onPress={() => onOpen(user_id)}>{row}</Press> : row;
});
