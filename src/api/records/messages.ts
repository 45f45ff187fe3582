export type Conversation = {
  id: string | number;
  /** "squad", or else a conversation between two people. */
  kind?: string;
  title?: string;
  avatar?: string | null;
  member_count?: number;
  unread_count?: number;
};
