/*
 * Checks `squadRights` by joining everything a viewer may do into one line of words. Each case is
 * tried against a creator, a moderator and a plain member, so a right that reaches one member too
 * many shows up as extra words.
 */
import type { SquadMembership } from "@/api/records/messages";
import { squadRights } from "./squadRights";

const all = { can_manage_members: true, can_manage_roles: true, can_edit_identity: true };
/**
 * The ids are made from the roles and equal the viewers' names in the cases, so each of these
 * viewers also meets their own entry in the squad.
 */
const squad = ["creator", "moderator", "member"].map((role) => ({ user_id: `the ${role}`, role }));

test.each<[viewer: string, SquadMembership | undefined, rights: string]>([
  [
    "the creator",
    { role: "creator", permissions: all },
    "add, rename, remove the moderator, change the moderator, remove the member, change the member",
  ],
  [
    "the moderator",
    { role: "moderator", permissions: { can_manage_members: true } },
    "add, remove the member",
  ],
  // Only creators change roles, whatever else the service allows.
  ["the moderator", { role: "moderator", permissions: all }, "add, rename, remove the member"],
  ["the member", { role: "member", permissions: {} }, ""],
  ["the member", { role: "member", permissions: null }, ""],
  ["somebody else", undefined, ""],
])("in a squad, %s with %j can: %s", (viewer, membership, expected) => {
  const { canAdd, canRename, canRemove, canChangeRole } = squadRights(membership, viewer);
  const rights = [
    canAdd && "add",
    canRename && "rename",
    ...squad.flatMap((member) => [
      canRemove(member) && `remove ${member.user_id}`,
      canChangeRole(member) && `change ${member.user_id}`,
    ]),
  ];
  expect(rights.filter(Boolean).join(", ")).toBe(expected);
});
