/*
 * Loads a squad and shows its members, the viewer's notification switches and, as far as the
 * viewer's rights go, the tools to add members and rename the squad. The outer component only runs
 * the query; the inner one mounts with a loaded squad, so its code needn't handle a missing one.
 * `squadRights` is worked out once per render and decides which handlers and sections exist.
 * Leaving is handed up to the caller, whereas removing somebody else is asked and written here.
 */
import type { SquadMember } from "@/api/records/messages";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { confirmAction } from "@/ui/dialogs";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { SwitchRow } from "@/ui/SwitchRow";
import { usePageQuery } from "@/ui/usePageQuery";
import { AddMember } from "./AddMember";
import { MemberRow, squadMemberName } from "./MemberRow";
import { type Squad, squadQuery } from "./queries";
import { SquadName } from "./SquadName";
import { squadRights } from "./squadRights";
import { useChangeRole, useRemoveMember, useSwitchNotifications } from "./squadWrites";

type MembersPaneProps = {
  conversationId: string;
  /** As the thread knows it. */
  title: string;
  /**
   * Should ask before it acts, as the button calls it at once.
   */
  onLeave: () => void;
};

/**
 * Passes all its props on, so `title` is still at hand as a fallback when the loaded squad has
 * none.
 */
export const MembersPane = (props: MembersPaneProps) => (
  <QueryView
    query={usePageQuery(squadQuery(props.conversationId))}
    errorText="Failed to load squad."
    plainError
  >
    {(squad) => <Members {...props} squad={squad} />}
  </QueryView>
);

type MembersProps = MembersPaneProps & { squad: Squad };

/**
 * The write hooks live here and not in the rows, so that one instance serves the whole list.
 */
function Members({ conversationId, title, onLeave, squad }: MembersProps) {
  // Falls back to an empty id without a user, so the comparison with each member's id needs no
  // check for undefined.
  const viewerId = useAuth().user?.id ?? "";
  // One removal's pending flag reaches all the rows and the leave button, so no second removal or
  // leave can start from this pane until it ends.
  const remove = useRemoveMember(conversationId);
  const changeRole = useChangeRole(conversationId);
  const notifications = useSwitchNotifications(conversationId);
  // The membership is the viewer's own and may be missing. Both switches then show as off, since
  // `!!undefined` is false.
  const { members, viewer_membership: membership, conversation } = squad;
  // Checked per member for role changes and removal, but once for the whole squad for adding and
  // renaming.
  const rights = squadRights(membership, viewerId);
  // Takes the member along, as the question needs the name and the write needs the record. Nothing
  // is written unless the viewer confirms.
  const askToRemove = (member: SquadMember) =>
    confirmAction(
      `Remove ${squadMemberName(member)}?`,
      "They lose access to the conversation. You can re-add them later.",
      () => remove.write(member),
      { confirmLabel: "Remove", destructive: true },
    );

  return (
    <Column gap="xl">
      <Column gap="s">
        {members.map((member) => (
          <QuietBoundary key={member.user_id}>
            <MemberRow
              member={member}
              isYou={member.user_id === viewerId}
              pending={remove.isPending}
              onChangeRole={
                rights.canChangeRole(member)
                  ? (role) => changeRole.write({ user_id: member.user_id, role })
                  : undefined
              }
              onRemove={rights.canRemove(member) ? () => askToRemove(member) : undefined}
            />
          </QuietBoundary>
        ))}
      </Column>
      {rights.canAdd && <AddMember conversationId={conversationId} members={members} />}
      <Section title="NOTIFICATIONS">
        <SwitchRow
          label="All messages"
          hint="Notify me when anyone posts."
          on={!!membership?.notifications_enabled}
          onChange={(on) => notifications.write({ name: "notifications_enabled", on })}
        />
        <SwitchRow
          label="Mentions"
          hint="Always notify when @-mentioned."
          on={!!membership?.notify_mentions}
          onChange={(on) => notifications.write({ name: "notify_mentions", on })}
        />
      </Section>
      {rights.canRename && (
        <SquadName conversationId={conversationId} title={conversation?.title || title} />
      )}
      <Button
        variant="danger"
        icon="trash"
        label="Leave squad"
        disabled={remove.isPending}
        onPress={onLeave}
      />
    </Column>
  );
}
