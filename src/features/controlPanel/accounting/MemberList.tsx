/*
 * Draws the roster for one month, a row for each member with a rule above it. The list works out
 * the names and passes them down with a shared set of actions; a row turns the member's raw codes
 * and pence into text and calls back with the whole member when a button is pressed. Nothing is
 * fetched or changed here: what a press does, and which rows are locked, is decided by the parent.
 */
import { Fragment } from "react";
import { StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import type { AccountingMember } from "@/api/records/accounting";
import { formatCurrency } from "@/lib/money";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { InTurn } from "@/ui/InTurn";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Theme } from "@/ui/themes";
import { Badge } from "./Badge";
import { namesAmong, paymentLabel, routeLabels } from "./members";

/**
 * Both callbacks get the whole record, not its id, because the parent fills a draft from the
 * member's fields.
 */
type Actions = {
  onRecord: (member: AccountingMember) => void;
  onEdit: (member: AccountingMember) => void;
  /**
   * Asked for each row while it is drawn, so the answer has to be current at that moment.
   */
  isLocked: (id: Id) => boolean;
};

type MemberListProps = { members: readonly AccountingMember[]; actions: Actions };

/** Who should have paid for the month, and who has. */
export function MemberList({ members, actions }: MemberListProps) {
  // The lookup is built from the whole list before the rows are drawn, since a row knows only its
  // own member.
  const nameOf = namesAmong(members);
  return (
    <Column>
      <InTurn>
        {members.map((member) => (
          <Fragment key={member.id}>
            <Rule />
            <MemberRow member={member} name={nameOf(member)} actions={actions} />
          </Fragment>
        ))}
      </InTurn>
    </Column>
  );
}

/**
 * Badge colours by payment status. A status that isn't listed still gets its badge, on
 * `surfaceMuted`; only an empty or missing status shows none.
 */
const grounds = new Map<string, keyof Theme>([
  ["paid", "accentTint"],
  ["received", "accentTint"],
  ["due", "dangerBg"],
  ["overdue", "dangerBg"],
]);

type MemberRowProps = { member: AccountingMember; name: string; actions: Actions };

function MemberRow({ member, name, actions }: MemberRowProps) {
  // `active` dims the row and also decides whether a payment can be recorded: that button needs an
  // active member whose route isn't the website. Editing stays possible for an inactive member,
  // who could otherwise not be switched on again from here.
  const { username, payment_method = "", payment_status, active } = member;
  // Zero and a missing amount read alike, as "expected amount not set". With 6000 pence the
  // caption becomes "of £60.00 expected".
  const { expected_amount_pence = 0, subscription_status } = member;
  const { onRecord, onEdit, isLocked } = actions;
  const route = routeLabels.get(payment_method) ?? "Other payment route";
  // One lock for both buttons, so that a member can't be edited either while a payment for them is
  // in doubt.
  const isClosed = isLocked(member.id);
  return (
    <Column gap="s" style={[styles.row, !active && styles.inactive]}>
      <Row gap="m" align="flex-start">
        <Avatar size={40} image={member.avatar} letterOf={username || name} />
        <Column fill gap="xs" align="flex-start">
          <Txt kind="label">{name}</Txt>
          {!!payment_status && (
            <Badge ground={grounds.get(payment_status) ?? "surfaceMuted"}>
              {paymentLabel(payment_status)}
            </Badge>
          )}
          <Txt kind="small" color="textMuted">
            {`${route} · ${username ? `@${username}` : "Tavoro account not linked"}`}
          </Txt>
          {!!subscription_status && (
            <Txt kind="caption" color="textDim">
              {`Website subscription: ${subscription_status.replaceAll("_", " ")}`}
            </Txt>
          )}
        </Column>
      </Row>
      <Row wrap gap="s" justify="flex-end">
        <Column align="flex-end" style={styles.money}>
          <Txt weight="700" tabular>
            {formatCurrency(member.actual_amount_pence)}
          </Txt>
          <Txt kind="caption" color="textMuted" tabular>
            {expected_amount_pence > 0
              ? `of ${formatCurrency(expected_amount_pence)} expected`
              : "expected amount not set"}
          </Txt>
        </Column>
        <Row gap="s">
          {!!active && payment_method !== "website" && (
            <Button
              small
              variant="quiet"
              label="Record payment"
              accessibilityLabel={`Record payment of ${name}`}
              disabled={isClosed}
              onPress={() => onRecord(member)}
            />
          )}
          <IconButton
            icon="pencil"
            size={20}
            label={`Edit ${name}`}
            color="textMuted"
            disabled={isClosed}
            onPress={() => onEdit(member)}
          />
        </Row>
      </Row>
    </Column>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: space.m },
  money: { flexGrow: 1 },
  inactive: { opacity: 0.52 },
});
