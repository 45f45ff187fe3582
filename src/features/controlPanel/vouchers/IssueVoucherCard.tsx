/*
 * The form by which staff give a member a voucher, built so that a lost answer or a colleague at
 * work doesn't lead to two by accident. Saving first looks whether such a reward has turned up
 * since the issued list was read, and sends the grant if none has. When an answer is lost, recover
 * looks again, now for the very worth and note that were sent. useForm holds the values, the lock
 * and the saved result; the card itself only remembers which result has been dismissed.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type { GrantKind, StaffGrant } from "@/api/records/loyalty";
import { checkinsApi } from "@/api/registry";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminSubsection } from "@/kit/admin/AdminSubsection";
import { AdminUserPicker } from "@/kit/admin/AdminUserPicker";
import { unlessDone } from "@/kit/admin/unlessDone";
import { LOYALTY_REWARD_LABELS, rewardLabel } from "@/kit/venue/rewards";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { errorText } from "@/lib/errors";
import { readNumber } from "@/lib/numbers";
import { useForm } from "@/shell/useForm";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { Txt } from "@/ui/Txt";
import { readVouchers, vouchersQuery } from "./queries";
import { emptyIssue, grantBody, type IssueForm } from "./vouchers";

/**
 * Object.entries gives its keys as plain strings, hence the cast. A reward added to the labels is
 * offered here without further change.
 */
const kinds = Object.entries(LOYALTY_REWARD_LABELS).map(([value, label]) => ({
  value: value as GrantKind,
  label,
}));

/** Gives a member a voucher by hand. */
export function IssueVoucherCard() {
  const client = useQueryClient();
  /** Looks for such a reward that the member has got since the list was read: for any one, or for what was `sent`. */
  const lookForIssued = ({ member, kind }: IssueForm, sent?: ReturnType<typeof grantBody>) =>
    lookForNew(
      knownBefore(client.getQueryState<StaffGrant[]>(vouchersQuery("issued").queryKey)),
      () => readVouchers("issued"),
      (grant) =>
        grant.username === member?.username &&
        grant.kind === kind &&
        (!sent ||
          (readNumber(grant.value_pence) === sent.value_pence && (grant.note ?? "") === sent.note)),
    );
  const form = useForm<IssueForm, string>({
    name: "issue-voucher",
    stored: emptyIssue,
    nowOrNever: true,
    failureTitle: "Could not issue the voucher",
    // The look before sending goes by member and kind alone. A guest pass that a colleague has
    // just given the same member is reported even if its note differs, and a second press is the
    // way to issue another.
    async save(values) {
      const issue = () => checkinsApi.issueDojoGrant(VENUE_SLUG, grantBody(values));
      const news = () =>
        `${values.member?.username} was given this reward meanwhile. Issue it again if there should be two.`;
      await unlessDone<unknown, unknown>(lookForIssued(values), news, issue);
      return issuedText(values);
    },
    // The look is prepared when recover is called, and the returned function carries it out,
    // giving the success text only if the grant is found. Passing the body narrows the match: a
    // credit of 5.00 was sent as 500 pence, so a new one of 250 isn't taken for it.
    recover({ values }) {
      const look = lookForIssued(values, grantBody(values));
      return async () => (await look()) && issuedText(values);
    },
  });
  const { saved, error, forgetError } = form;
  // Holds the result whose message is not to be shown. Starting with saved keeps a result that is
  // already there at the first render quiet.
  const [dismissed, dismiss] = useState(saved);
  const { member, kind, credit } = form.values;
  // The credit field shows for fridge_credit alone. Its text stays in the form when another reward
  // is chosen, but grantBody then sends a worth of 0.
  return (
    <Card
      title="Issue a voucher"
      description="Manual top-up — for missed rewards or one-off gestures. Belt rewards issue themselves."
    >
      <AdminSubsection>
        <AdminUserPicker
          label="Member"
          disabled={form.isLocked}
          onSelect={({ id, username, avatar }) => form.edit({ member: { id, username, avatar } })}
        />
        {member && (
          <Row gap="s">
            <Avatar image={member.avatar} size={26} letterOf={member.username || "?"} />
            <Txt kind="label">{member.username}</Txt>
          </Row>
        )}
        <Select
          label="Reward"
          placeholder="Choose a reward…"
          options={kinds}
          {...form.choose("kind")}
        />
        {kind === "fridge_credit" && (
          <Field
            label="Credit (£)"
            placeholder="5.00"
            keyboardType="decimal-pad"
            hint={credit ? undefined : "Empty: it is worth nothing."}
            {...form.bind("credit")}
          />
        )}
        <Field
          label="Note (optional)"
          placeholder="Why it's being issued"
          hint="The member sees this."
          {...form.bind("note")}
        />
        <Button
          icon="gift.fill"
          label="Issue voucher"
          disabled={!member || !kind}
          busy={form.isSaving}
          onPress={() => {
            // Puts the previous message away before the new save starts, so that it can't be taken
            // for the new result.
            dismiss(saved);
            form.save();
          }}
        />
        <AdminFeedback
          error={error && errorText(error, "Failed to issue voucher")}
          message={saved === dismissed ? undefined : saved?.answer}
          onDismiss={() => {
            // The feedback has one way to dismiss both the message and the error, so both are
            // cleared.
            dismiss(saved);
            forgetError();
          }}
        />
      </AdminSubsection>
    </Card>
  );
}

/**
 * The button waits for a member and a kind, so the fallbacks here are for the types, which allow
 * null.
 */
const issuedText = ({ member, kind }: IssueForm) =>
  `Issued ${rewardLabel({ kind: kind ?? "" })} to ${member?.username}.`;
