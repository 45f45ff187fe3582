export type Role = "creator" | "moderator" | "member";

/** What a conversation is to one of those in it. */
export type Member = {
  /** Only squads look at it. */
  role: Role;
  /** How many messages they have seen. */
  seen: number;
  isPinned: boolean;
  /** Whether a squad notifies them of every message. */
  notifications: boolean;
  /** Whether it does so when somebody mentions them. */
  mentions: boolean;
};

export const asMember = (facts: Partial<Member> = {}): Member => ({
  role: "member",
  seen: 0,
  isPinned: false,
  notifications: true,
  mentions: true,
  ...facts,
});

export const permissionsOf = ({ role }: Member) => ({
  can_manage_members: role !== "member",
  can_manage_roles: role === "creator",
  can_edit_identity: role === "creator",
});

/** Who follows a creator that has left: the oldest moderator, or else the oldest member. */
export const successorOf = (members: readonly Member[]) =>
  members.find(({ role }) => role === "moderator") ?? (members[0] as Member);
