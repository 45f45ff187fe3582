import type { Id } from "../address";
import type { GroupBadge } from "./profile";

type Text = string | null;

/** Users who share features, badges and messages. */
export type UserGroup = {
  id: Id;
  name?: Text;
  description?: Text;
  member_count?: number | null;
  badge_count?: number | null;
};

export type GroupPermission = { key: string; enabled?: boolean | number | null };

export type GroupMember = { id: Id; username?: Text; avatar?: Text; joined_at?: Text };

/** A group's badge, with those who wear it. */
export type AdminGroupBadge = GroupBadge & {
  description?: Text;
  /** All members wear it. */
  group_assigned?: boolean | number | null;
  /** Members who wear it on their own account. */
  assigned_user_ids?: readonly Id[] | null;
};
