import type { EmbedFields } from "./embeds";

type Text = string | null;

export type Partner = {
  user_id?: Text;
  username?: Text;
  avatar?: Text;
  skill_title?: Text;
};

export type Conversation = {
  id: string;
  /** "squad", or else a conversation between two people. */
  kind?: Text;
  /** For a squad its name, for two people the other one's. */
  title?: Text;
  /** Only squads have one. */
  avatar?: Text;
  member_count?: number | null;
  partner?: Partner | null;
  unread_count?: number | null;
  last_message_at?: Text;
  created_at?: Text;
  is_pinned?: boolean;
  last_message?: {
    sender_user_id?: Text;
    preview?: Text;
    content?: Text;
    message_type?: Text;
  } | null;
  /** Empty for the default. */
  theme?: Text;
};

export type ConversationInbox = { conversations?: Conversation[] | null };

export type MessageReaction = { key: string; count: number };

export type Message = EmbedFields & {
  id: string;
  conversation_id?: string;
  /** "text", "image", "unsent", the kind of a card, or something that only the service knows. */
  message_type?: string;
  content?: string;
  created_at?: Text;
  /** Only edited messages have one. */
  updated_at?: Text;
  is_unsent?: boolean;
  is_own?: boolean;
  pinned?: boolean;
  sender: { id: string; username?: Text; avatar?: Text };
  reply_to?: {
    messageId?: Text;
    senderUsername?: Text;
    messageType?: Text;
    previewText?: Text;
  } | null;
  reactions: MessageReaction[];
  /** The viewer's own, or empty. */
  viewer_reaction: string;
  image?: { url?: Text; width?: number | null; height?: number | null } | null;
};

export type ReadReceipt = { user_id: string; username?: Text; last_read_message_id?: Text };

export type PinnedMessageRef = {
  message_id: string;
  sender_username?: Text;
  message_type?: Text;
  content?: Text;
};

export type ConversationThread = {
  conversation: Conversation;
  /** The newest ones, oldest first. */
  messages: Message[];
  read_receipts?: ReadReceipt[] | null;
  pinned_messages?: PinnedMessageRef[] | null;
};

export type TypingUser = { user_id: string; username?: Text };

export type MessageSearchHit = {
  id: string;
  sender_username?: Text;
  created_at?: Text;
  message_type?: Text;
  content?: Text;
};

export type SquadMember = {
  user_id: string;
  /** "creator", "moderator" or "member". */
  role?: Text;
  user?: { username?: Text; avatar?: Text } | null;
};

export type SquadMembership = {
  role?: Text;
  permissions?: {
    can_manage_members?: boolean;
    can_manage_roles?: boolean;
    can_edit_identity?: boolean;
  } | null;
  notifications_enabled?: boolean;
  notify_mentions?: boolean;
};

export type SquadDetail = {
  conversation?: Conversation | null;
  members?: SquadMember[] | null;
  viewer_membership?: SquadMembership | null;
};
