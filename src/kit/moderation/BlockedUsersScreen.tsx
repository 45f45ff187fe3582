/*
 * Shows the accounts that the viewer has blocked and lets each one be unblocked after a
 * confirmation. The list comes from the shared blocks query, which also drives pull-to-refresh,
 * while the unblocking itself goes through the moderation provider. A row never removes itself: it
 * disappears once the query's data no longer holds its account, and after the last one the empty
 * state takes over.
 */
import type { BlockedAccount } from "@/api/records/moderation";
import { formatDate } from "@/lib/time/dates";
import { links } from "@/shell/links";
import { Screen } from "@/shell/Screen";
import { Button } from "@/ui/Button";
import { Card, SectionHeading } from "@/ui/Card";
import { confirmAction } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { useIsWriting } from "@/ui/useWrite";
import { PersonRow } from "../people/PersonRow";
import { displayUsername } from "../people/systemAccount";
import { GuidelinesLink } from "./GuidelinesLink";
import { useModeration } from "./ModerationProvider";
import { blockedUsersQuery } from "./queries";
import { accountInWords } from "./reportTarget";

export function BlockedUsersScreen() {
  // One query object serves both the refresh of the screen and the QueryView, so both speak of the
  // same load. Its list may be undefined, which counts as empty here.
  const blocks = usePageQuery(blockedUsersQuery());
  return (
    <Screen backTo={links.account()} refresh={[blocks]}>
      <SectionHeading
        page
        title="Blocked users"
        description="Blocked accounts can’t see your posts, comments or messages, and you won’t see theirs. Neither of you can follow or message the other. They aren’t told."
      />
      <Card>
        <QueryView
          query={blocks}
          errorText="Could not load your blocked list."
          isEmpty={({ blocked }) => !blocked?.length}
          empty={<NobodyBlocked />}
        >
          {({ blocked }) =>
            blocked?.map((account) => (
              <QuietBoundary key={account.id}>
                <BlockedRow account={account} />
              </QuietBoundary>
            ))
          }
        </QueryView>
      </Card>
      <GuidelinesLink label="How blocking and reporting work — Community Guidelines ›" />
    </Screen>
  );
}

const NobodyBlocked = () => (
  <EmptyState
    icon="checkmark.shield.fill"
    color="accent"
    title="You haven’t blocked anyone"
    body="To block someone, open their profile or the menu (…) on anything they posted and choose Block. They’ll show up here."
  />
);

/**
 * The busy state is asked for with this account's id, so unblocking one person doesn't mark the
 * other rows as busy. The hook sits inside the JSX but runs on every render, as hooks must; don't
 * move it behind a condition.
 */
function BlockedRow({ account }: { account: BlockedAccount }) {
  const { id, username, skill_title, blocked_at } = account;
  const { unblock } = useModeration();
  // Nothing is sent until the dialog is confirmed. The result of unblock is dropped, so this row
  // does nothing of its own on success or failure.
  const askToUnblock = () =>
    confirmAction(
      `Unblock ${accountInWords(username)}?`,
      "You will start seeing each other’s posts, comments and messages again, and either of you can follow or message the other.",
      () => void unblock(id),
      { confirmLabel: "Unblock" },
    );
  // With the skill title "Expert" the line begins "Expert · Blocked"; without one it begins at
  // "Blocked", with no stray dot.
  return (
    <PersonRow
      person={account}
      size={40}
      line={
        <Txt kind="small" color="textMuted">
          {skill_title ? `${skill_title} · ` : ""}Blocked {formatDate(blocked_at, "")}
        </Txt>
      }
      action={
        <Button
          small
          variant="secondary"
          label="Unblock"
          accessibilityLabel={`Unblock ${displayUsername(username)}`}
          busy={useIsWriting("block", id)}
          onPress={askToUnblock}
        />
      }
    />
  );
}
