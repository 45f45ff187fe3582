export type Conversation = {
  id: string | number;
  /** "squad" for a squad, else a talk between two. */
  kind?: string;
  title?: string;
  avatar?: string | null;
  member_count?: number;
  unread_count?: number;
};
