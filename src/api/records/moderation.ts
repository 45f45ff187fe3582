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
