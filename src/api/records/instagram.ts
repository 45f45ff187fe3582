import type { Id } from "../address";

type Text = string | null;
type Flag = boolean | null;

export type InstagramStatus = {
  /** Whether the service has what it needs to connect an account. */
  configured?: Flag;
  connected?: Flag;
  missing_configuration?: string[] | null;
  callback_url?: Text;
  webhook_url?: Text;
  webhook_subscribed?: Flag;
  last_error?: Text;
  last_webhook_at?: Text;
  last_synced_at?: Text;
  token_expires_at?: Text;
  granted_scopes?: string[] | null;
  requested_scopes?: string[] | null;
  capabilities?: Record<string, { available?: Flag } | null> | null;
  reply_window_hours?: number | null;
  graph_api_version?: Text;
  account?: {
    username?: Text;
    display_name?: Text;
    profile_picture_url?: Text;
  } | null;
};

/** An administrator who can own conversations. */
export type InstagramOperator = { id: Id; username?: Text };

/** What one customer and the venue have written to each other. */
export type InstagramThread = {
  id: string;
  username?: Text;
  display_name?: Text;
  profile_picture_url?: Text;
  is_verified?: Flag;
  unread_count?: number | null;
  last_message_at?: Text;
  last_message_preview?: Text;
  /** "outbound" if the venue wrote last. */
  last_message_direction?: Text;
  assigned_admin?: InstagramOperator | null;
  /** The player who this customer is. */
  linked_user?: { id: Id; username?: Text; avatar?: Text } | null;
  linked_at?: Text;
  priority?: Text;
  is_snoozed?: Flag;
  snoozed_until?: Text;
  tags?: string[] | null;
  workflow_status?: Text;
  /** Instagram lets a business answer for a while after the customer has written. */
  can_reply?: Flag;
  reply_window_ends_at?: Text;
  reply_window_reason?: Text;
  /** "human_agent" in the longer window for people who answer by hand. */
  reply_mode?: Text;
};

export type InstagramThreadList = {
  threads?: InstagramThread[] | null;
  total_unread?: number | null;
  counts?: { active?: number; unassigned?: number; resolved?: number } | null;
};

export type InstagramAttachment = { type?: Text; url?: Text; title?: Text };
export type InstagramQuickReply = { title: string; payload: string };
export type InstagramButton = { type?: Text; title?: Text; url?: Text };

export type InstagramMessage = {
  id: string;
  thread_id?: Text;
  /** Instagram's own id, by which answers name their message. */
  meta_message_id?: Text;
  direction?: Text;
  message_type?: Text;
  text?: Text;
  attachments?: InstagramAttachment[] | null;
  metadata?: {
    quick_replies?: InstagramQuickReply[] | null;
    buttons?: InstagramButton[] | null;
    media_id?: Id | null;
    postback?: { title?: Text } | null;
    referral?: { ad_title?: Text } | null;
    quick_reply_payload?: Text;
  } | null;
  reply_to_meta_message_id?: Text;
  reactions?: { sender_id?: Text; emoji?: Text; reaction?: Text }[] | null;
  read_at?: Text;
  edited_at?: Text;
  edit_count?: number | null;
  is_unsupported?: Flag;
  /** "pending", "failed" or "deleted"; anything else has gone through. */
  delivery_status?: Text;
  error_message?: Text;
  sent_at?: Text;
  deleted_at?: Text;
  sent_by_admin?: { id: Id; username?: Text; avatar?: Text } | null;
};

/** What the administrators write to each other about a conversation. */
export type InstagramThreadNote = {
  id: Id;
  content?: Text;
  created_at?: Text;
  admin?: { username?: Text } | null;
};

export type InstagramThreadDetail = {
  thread?: InstagramThread | null;
  messages?: InstagramMessage[] | null;
  notes?: InstagramThreadNote[] | null;
};

export type InstagramSavedReply = {
  id: Id;
  title?: Text;
  shortcut?: Text;
  content?: Text;
};

export type InstagramSyncResult = {
  threads_synced?: number;
  messages_added?: number;
  profiles_refreshed?: number;
};

export type InstagramMedia = {
  id: string;
  caption?: Text;
  media_type?: Text;
  media_product_type?: Text;
  media_url?: Text;
  thumbnail_url?: Text;
  permalink?: Text;
  timestamp?: Text;
  like_count?: number | null;
  comments_count?: number | null;
  /** Missing means open. */
  comment_enabled?: Flag;
};

export type InstagramComment = {
  id: Id;
  username?: Text;
  text?: Text;
  timestamp?: Text;
  hidden?: Flag;
};

/** A number, one as text, or a breakdown by name. */
export type InstagramMetricValue = number | string | boolean | Record<string, unknown> | null;

export type InstagramInsightMetric = {
  name: string;
  /** "total" over the whole window, or a "series" by day. */
  kind?: Text;
  period?: Text;
  total_value?: { value?: InstagramMetricValue } | null;
  values?: { value?: InstagramMetricValue; end_time?: Text }[] | null;
};

export type InstagramInsightsOverview = {
  account?: { follower_count?: number | null } | null;
  metrics?: InstagramInsightMetric[] | null;
};

export type InstagramMediaInsight = {
  media?: InstagramMedia | null;
  metrics?: InstagramInsightMetric[] | null;
};
