/*
 * Turns a membership's permissions into the actions the squad options can offer. Adding and
 * renaming are plain flags, while removing and changing roles are asked for each member, because
 * the viewer and a creator are exempt from both. A missing permission counts as a no.
 */
import type { SquadMember, SquadMembership } from "@/api/records/messages";

/** What the viewer may do in a squad. Without a membership, nothing. */
export function squadRights(membership: SquadMembership | null | undefined, viewerId: string) {
  const { can_manage_members, can_manage_roles, can_edit_identity } = membership?.permissions ?? {};
  const isOther = ({ user_id, role }: SquadMember) => user_id !== viewerId && role !== "creator";
  return {
    canAdd: !!can_manage_members,
    canRename: !!can_edit_identity,
    canRemove: (member: SquadMember) => !!can_manage_members && isOther(member),
    canChangeRole: (member: SquadMember) =>
      !!can_manage_roles && membership?.role === "creator" && isOther(member),
  };
}
