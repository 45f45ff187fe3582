/*
 * Makes the notifications that three accounts have at the start. Each is given by its age, from
 * which its time and whether it was read follow, and the finished list is numbered from 1 in the
 * order written here.
 */
import type { TrayNotification } from "@/api/records/account";
import type { Account } from "./accounts.ts";
import { day, hour, minute } from "./time.ts";

export type Notification = Omit<TrayNotification, "created_at" | "read"> & {
  userId: string;
  at: number;
  read: boolean;
};

export function createNotifications(accounts: Account[], now: number): Notification[] {
  // Relies on the order of the accounts: these have to be the first three. The cast checks nothing
  // when it runs.
  const [mina, newcomer, admin] = accounts as [Account, Account, Account];
  // Whatever is older than two days counts as read: the follower from 26 hours ago is unread, the
  // challenge from 3 days ago is read.
  const to = (user: Account, age: number, title: string, message?: string, link?: string) => ({
    userId: user.id,
    at: now - age,
    title,
    message,
    link,
    read: age > 2 * day,
  });
  return [
    to(mina, 4 * minute, "theo.pads pumped your score", "Paper Lantern S18 · 987,450", "/feed"),
    to(mina, 50 * minute, "Your scores are in", "14 new plays were imported."),
    to(mina, 3 * hour, "kwon_ji commented on your post", "That second half, how?!", "/feed"),
    to(mina, 26 * hour, "luna-steps follows you", undefined, "/@luna-steps"),
    to(mina, 3 * day, "The weekly challenge has begun", "Five charts, one week.", "/changelog"),
    to(mina, 6 * day, "Dax beat your score on Thunder Drumline", "By 212 points.", "/songs"),
    to(mina, 40 * day, "Welcome to the dojo", "Your membership is active."),
    to(
      newcomer,
      30 * minute,
      "Welcome to Tavoro",
      "Link your scores to see them here.",
      "/account",
    ),
    to(admin, hour, "2 reports are waiting", "Open the control panel to review them."),
  ].map((entry, index) => ({ id: index + 1, ...entry }));
}
