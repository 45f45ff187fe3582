/** The signed-in user, as the service sends it. It may hold more; nothing here edits it. */
export type User = {
  id: string;
  username: string;
  email?: string;
  avatar?: string | null;
  profile_hero?: string | null;
  description?: string | null;
  gender?: string | null;
  nationality?: string | null;
  date_of_birth?: string | null;
  show_age?: boolean | number;
  age?: number | null;
  height_cm?: number | null;
  weight_kg?: number | null;
  location_country?: string | null;
  location_country_code?: string | null;
  location_city?: string | null;
  skill_title?: string | null;
  skill_level?: number | null;
  pumbility?: number | null;
  is_admin?: boolean | number | string;
  feature_access?: Record<string, unknown> | null;
  groups?: (string | { name?: string })[] | null;
  blocked_user_ids?: (string | number)[] | null;
  /** Only false means that the community guidelines are still to be accepted. */
  guidelines_accepted?: boolean | null;
};

export type AuthSession = { user: User; token: string };

export type ResetTokenCheck = { valid: boolean; username?: string; reason?: string };

export type TrayNotification = {
  id: string | number;
  title: string;
  message?: string;
  created_at?: string;
  read?: boolean | number;
  link?: string;
};

export type NotificationTrayAnswer = {
  notifications?: TrayNotification[];
  unread_count?: number;
  invitation_count?: number;
};
