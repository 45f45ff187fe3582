/*
 * Covers signing in, the viewer's own account, other players' profiles and the notification tray.
 * `login`, `register` and `resetPassword` are typed to answer with an `AuthSession`, which this
 * code only passes on. A forgotten password is reset in three steps: `forgotPassword` asks for the
 * reset, `verifyResetToken` checks the token and `resetPassword` sends the same token with the new
 * password.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type {
  AuthSession,
  NotificationTrayAnswer,
  ResetTokenCheck,
  User,
} from "../records/account";
import type { CompetitionRecord } from "../records/competitions";
import type { RevaruGallery } from "../records/gallery";
import type { EarnedAchievement, PlayerProfile, ProfileActivityItem } from "../records/profile";
import type { PlayerSummary } from "../records/social";

/** Sign-in, accounts and notifications. */
export const createAuthApi = (client: ApiClient) => ({
  login: (credentials: { username: string; password: string }) =>
    client.request<AuthSession>("/api/auth/login", { method: "POST", body: credentials }),
  register: (details: { username: string; password: string; email: string }) =>
    client.request<AuthSession>("/api/auth/register", { method: "POST", body: details }),
  me: () => client.request<User>("/api/auth/me"),
  // The type admits only "android", so it has to be widened before another platform can report.
  activityHeartbeat: (beat: { platform: "android" }) =>
    client.request("/api/auth/activity/heartbeat", { method: "POST", body: beat }),
  // Trimmed and lower-cased, so a capital letter or a trailing space from the keyboard makes no
  // difference to what is sent.
  forgotPassword: (email: string) =>
    client.request("/api/auth/forgot-password", {
      method: "POST",
      body: { email: email.trim().toLowerCase() },
    }),
  // Lets a screen turn down a bad token before it asks for the new password. The token travels in
  // the body, which keeps it out of the address.
  verifyResetToken: (token: string) =>
    client.request<ResetTokenCheck>("/api/auth/reset-password/verify", {
      method: "POST",
      body: { token },
    }),
  resetPassword: (token: string, password: string) =>
    client.request<AuthSession>("/api/auth/reset-password", {
      method: "POST",
      body: { token, password },
    }),
  // Sends only the given fields. Without an avatar the condition is undefined, and for an ordinary
  // image address it's false; spreading either adds nothing, so the client's own timeout stays.
  // Only a photo given as a `data:` URL gets 30 seconds.
  updateMe: (changes: Partial<User>) =>
    client.request("/api/auth/me", {
      method: "PUT",
      body: changes,
      // A new photo is sent along in full size.
      ...(changes.avatar?.startsWith("data:") && { timeoutMs: 30_000 }),
    }),
  // Uses the address of `me` and `updateMe`, with the password in the body to confirm the
  // deletion.
  deleteAccount: (password: string) =>
    client.request("/api/auth/me", { method: "DELETE", body: { password }, timeoutMs: 30_000 }),

  searchUsers: (q: string) => client.request<PlayerSummary[]>(path`/api/auth/search?q=${q}`),
  getUser: (userId: Id) => client.request<PlayerProfile>(path`/api/auth/user/${userId}`),
  getUserByUsername: (username?: string | null) => {
    // Users may type the name as a mention.
    const bare = (username ?? "").trim().replace(/^@+/, "");
    return client.request<PlayerProfile>(path`/api/auth/user/username/${bare}`);
  },
  getUserStats: (userId: Id) =>
    client.request<CompetitionRecord>(path`/api/auth/user/${userId}/stats`),
  getUserActivity: (userId: Id) =>
    client.request<readonly ProfileActivityItem[]>(path`/api/auth/user/${userId}/activity`),
  // The list is wrapped in an object and may be missing, where `getUserActivity` answers with the
  // array itself.
  getUserAchievements: (userId: Id) =>
    client.request<{ achievements?: readonly EarnedAchievement[] }>(
      path`/api/auth/user/${userId}/achievements`,
    ),
  revaruGallery: () => client.request<RevaruGallery>("/api/revaru/gallery"),

  getNotifications: () => client.request<NotificationTrayAnswer>("/api/auth/notifications"),
  markNotificationRead: (id: Id) =>
    client.request(path`/api/auth/notifications/${id}/read`, { method: "PUT" }),
  markAllNotificationsRead: () =>
    client.request("/api/auth/notifications/read-all", { method: "PUT" }),
  // Deletes the notification, where `markNotificationRead` only changes its state.
  dismissNotification: (id: Id) =>
    client.request(path`/api/auth/notifications/${id}`, { method: "DELETE" }),
});
