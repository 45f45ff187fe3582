import type { Id } from "../address";

export type BlockedAccount = {
  id: Id;
  username: string;
  avatar?: string | null;
  skill_title?: string | null;
  blocked_at?: string;
};

export type BlocksAnswer = { hidden_user_ids?: Id[]; blocked?: BlockedAccount[] };

export type ReportAnswer = { message?: string };

export type ModerationReport = {
  id: Id;
  status?: string;
  reason_label?: string;
  /** "post", "post_comment", "user". */
  target_type?: string;
  target_id?: Id;
  /** Who wrote it, if known. */
  target_user_id?: Id | null;
  target_username?: string | null;
  reporter_user_id?: Id;
  reporter_username?: string | null;
  details?: string | null;
  created_at?: string;
  /** "content_removed", or "none" if it was closed without an action. */
  resolution_action?: string | null;
  resolution_note?: string | null;
  resolved_by_username?: string | null;
  /** The app's page for it. */
  link?: string | null;
  /** Whether the service can take it down. */
  removable?: boolean;
  /** The text as it was when somebody reported it. */
  context?: { excerpt?: string | null; target_exists?: boolean } | null;
};

export type ReportsPage = { reports?: ModerationReport[]; open_count?: number };

export type ReportUpdate = { removed?: boolean; report?: ModerationReport };

/** A comment on anything that can be commented on. */
export type Comment = {
  id: Id;
  parent_id?: Id | null;
  user_id?: Id | null;
  username?: string | null;
  avatar?: string | null;
  content?: string | null;
  created_at?: string;
  /** One level: replies have none of their own. */
  replies?: Comment[];
  pump_count?: number;
  user_pumped?: boolean | number;
  can_delete?: boolean;
};

export type PumpAnswer = { pumped: boolean; pump_count: number };
