import type { User } from "./account";
import type { RecentPlaysImport } from "./piugame";

type Text = string | null;

/** An account as the staff see it. */
export type AdminUserSummary = Pick<User, "is_admin"> & {
  id: string;
  username: string;
  email?: string;
  last_login_at?: Text;
  location_city?: Text;
  location_country?: Text;
  timezone?: Text;
  last_login_ip?: Text;
  piugame_linked?: boolean;
  /** The linked in-game name. */
  piugame_name?: Text;
  /** How many waivers the account has signed. */
  waiver_count?: number;
};

export type SignedWaiver = {
  id: string;
  event_title?: Text;
  requirement_title?: Text;
  /** Of the text that was signed, from 1. */
  requirement_version?: number;
  signed_at?: Text;
  signed_name?: Text;
  date_of_birth?: Text;
  address?: Text;
  email?: Text;
  emergency_name?: Text;
  emergency_relationship?: Text;
  emergency_phone?: Text;
};

export type TemporaryPassword = { username: string; temp_password: string };

export type ForcedSync = RecentPlaysImport & { username: string };
