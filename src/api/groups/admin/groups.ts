/*
 * Manages user groups and what belongs to them: members, feature permissions, messages and badges.
 * Apart from listing and creating groups, every call is addressed under a group's id. Lists come
 * wrapped in an object whose field may be missing or null, so callers need a fallback before they
 * loop. Badge forms are sent with a timeout of 30 seconds; the other calls leave the timeout to
 * the client.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type {
  AdminGroupBadge,
  GroupMember,
  GroupPermission,
  UserGroup,
} from "../../records/adminGroups";

type Naming = { name: string; description: string };

export const groupsAdmin = (client: ApiClient) => ({
  list: () => client.request<{ groups?: UserGroup[] | null }>("/api/auth/admin/groups"),
  // The id is optional in the answer, so check it before adding members to the new group.
  create: (group: Naming) =>
    client.request<{ id?: Id } | null>("/api/auth/admin/groups", { method: "POST", body: group }),
  update: (groupId: Id, group: Naming) =>
    client.request<{ id?: Id } | null>(path`/api/auth/admin/groups/${groupId}`, {
      method: "PUT",
      body: group,
    }),
  delete: (groupId: Id) =>
    client.request(path`/api/auth/admin/groups/${groupId}`, { method: "DELETE" }),

  members: (groupId: Id) =>
    client.request<{ members?: GroupMember[] | null }>(
      path`/api/auth/admin/groups/${groupId}/members`,
    ),
  addMember: (groupId: Id, userId: Id) =>
    client.request(path`/api/auth/admin/groups/${groupId}/members`, {
      method: "POST",
      body: { user_id: userId },
    }),
  removeMember: (groupId: Id, userId: Id) =>
    client.request(path`/api/auth/admin/groups/${groupId}/members/${userId}`, {
      method: "DELETE",
    }),
  // A single request for the whole move. Pairing `removeMember` with `addMember` instead could
  // leave the user in neither group if the second call failed. `groupId` is the group to leave;
  // the new one goes in the body.
  moveMember: (groupId: Id, userId: Id, targetGroupId: Id) =>
    client.request(path`/api/auth/admin/groups/${groupId}/members/${userId}/move`, {
      method: "POST",
      body: { target_group_id: targetGroupId },
    }),

  permissions: (groupId: Id) =>
    client.request<{ features?: GroupPermission[] | null }>(
      path`/api/auth/admin/groups/${groupId}/permissions`,
    ),
  // Sends the wanted state rather than a toggle, so repeating a call asks for the same result.
  setPermission: (groupId: Id, feature: string, enabled: boolean) =>
    client.request(path`/api/auth/admin/groups/${groupId}/permissions/${feature}`, {
      method: "PUT",
      body: { enabled },
    }),

  // The answer may be null or lack its count, which is not the same as a count of 0.
  notify: (groupId: Id, notice: { title: string; message: string; link?: string }) =>
    client.request<{ notified_count?: number } | null>(
      path`/api/auth/admin/groups/${groupId}/notify`,
      {
        method: "POST",
        body: notice,
      },
    ),
  // Takes a list of slides under one title, where `notify` takes a single message. The count is
  // called `recipient_count` here, not `notified_count`.
  popup: (groupId: Id, popup: { title: string; slides: { title: string; content: string }[] }) =>
    client.request<{ recipient_count?: number } | null>(
      path`/api/auth/admin/groups/${groupId}/popup`,
      {
        method: "POST",
        body: popup,
      },
    ),

  badges: (groupId: Id) =>
    client.request<{ badges?: AdminGroupBadge[] | null }>(
      path`/api/auth/admin/groups/${groupId}/badges`,
    ),
  createBadge: (groupId: Id, form: FormData) =>
    client.request(path`/api/auth/admin/groups/${groupId}/badges`, {
      method: "POST",
      body: form,
      timeoutMs: 30_000,
    }),
  updateBadge: (groupId: Id, badgeId: Id, form: FormData) =>
    client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}`, {
      method: "PUT",
      body: form,
      timeoutMs: 30_000,
    }),
  deleteBadge: (groupId: Id, badgeId: Id) =>
    client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}`, {
      method: "DELETE",
    }),
  // The flag picks the HTTP method on one address: `true` gives POST to assign the badge, `false`
  // gives DELETE to withdraw it.
  assignBadgeToAll: (groupId: Id, badgeId: Id, assign: boolean) =>
    client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}/assign-all`, {
      method: assign ? "POST" : "DELETE",
    }),
  // Works like `assignBadgeToAll`, with the user's id at the end of the address to narrow it to
  // one person.
  assignBadgeToUser: (groupId: Id, badgeId: Id, userId: Id, assign: boolean) =>
    client.request(path`/api/auth/admin/groups/${groupId}/badges/${badgeId}/assign/${userId}`, {
      method: assign ? "POST" : "DELETE",
    }),
});
