/*
 * Offers the staff an account's email field, a password reset, a forced sync and the waivers it
 * has signed. The typed address lives in a draft by staff member and account, outside the
 * component, so the panel can drop it when the account is closed. The writes come from the panel
 * as well, and whether one is running is looked up by its kind and the account's id.
 */
import type { AdminUserSummary } from "@/api/records/adminUsers";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { Field } from "@/ui/Field";
import { QueryView } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { usePageQuery } from "@/ui/usePageQuery";
import { useIsWriting } from "@/ui/useWrite";
import { waiversQuery } from "./queries";
import { type AccountWrites, accountWrites } from "./useAccountWrites";
import { WaiverCard } from "./WaiverCard";

/** By account. Nothing while an address is as it is stored. */
export const typedAddresses = createDrafts<string | undefined>("admin-address", undefined);

type AccountToolsProps = { account: AdminUserSummary; writes: AccountWrites };

/** What the staff can do for the open account, and what it has signed. */
export function AccountTools({ account, writes }: AccountToolsProps) {
  // A missing count is taken as 0, and no waivers are asked for.
  const { id, username, waiver_count: waivers = 0 } = account;
  const { user } = useAuth();
  // Undefined means untouched. After a save the draft is cleared only if it still equals what was
  // typed at the press; letters added while it was being saved stay in the field.
  const [typed, setTyped] = useDraft(typedAddresses, user?.id, id);
  // Three separate looks, so that each button shows only its own write as busy, and only for this
  // account.
  const isSaving = useIsWriting(accountWrites.email, id);
  const isResetting = useIsWriting(accountWrites.password, id);
  const isSyncing = useIsWriting(accountWrites.sync, id);
  const stored = account.email ?? "";
  // `??` and not `||`: a field that has been emptied holds "" and stays empty, instead of jumping
  // back to the stored address.
  const email = (typed ?? stored).trim();
  // Spaces around the address or other capitals alone are no change, and an empty field can't be
  // saved.
  const isChanged = !!email && email.toLowerCase() !== stored.toLowerCase();
  // Asks first, since the reset can't be taken back: the old password has stopped working by the
  // time the new one is shown.
  const askToReset = () =>
    confirmAction(
      `Reset @${username}'s password?`,
      "Their current password stops working immediately. You get a one-time temp password to hand them.",
      () => writes.resetPassword(account),
      { confirmLabel: "Reset", destructive: true },
    );
  return (
    <Column gap="m" pad="s">
      <Field
        label="Email"
        placeholder="player@example.com"
        keyboardType="email-address"
        autoCapitalize="none"
        value={typed ?? stored}
        onChangeText={setTyped}
      />
      <Row wrap gap="s">
        <Button
          small
          label="Save email"
          busy={isSaving}
          disabled={!isChanged}
          onPress={() =>
            writes.saveEmail(account, email, () =>
              setTyped((now) => (now === typed ? undefined : now)),
            )
          }
        />
        <Button
          small
          variant="danger"
          label="Reset password"
          busy={isResetting}
          onPress={askToReset}
        />
        <Button
          small
          variant="secondary"
          label="Force recent sync"
          busy={isSyncing}
          disabled={!account.piugame_linked}
          onPress={() => writes.forceSync(account)}
        />
      </Row>
      {waivers > 0 && <Waivers userId={id} />}
    </Column>
  );
}

/**
 * A component of its own, because a hook can't be called on a condition. The waivers are read only
 * once this is drawn, for an open account that has some.
 */
function Waivers({ userId }: { userId: string }) {
  const query = usePageQuery(waiversQuery(userId));
  return (
    <QueryView query={query} errorText="Could not load the waivers.">
      {(waivers) => waivers.map((waiver) => <WaiverCard key={waiver.id} w={waiver} />)}
    </QueryView>
  );
}
