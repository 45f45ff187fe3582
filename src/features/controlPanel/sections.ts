/*
 * Holds the catalogue of control panel sections and decides, for a user, which are offered and
 * which one is shown. Administrators get all of them, holders of dojo_admin those marked venue,
 * and others undefined. A requested key is looked up among the offered sections, with a default
 * for each kind of user when it isn't found there.
 */
import type { User } from "@/api/records/account";
import { hasFeature, isAdmin } from "@/shell/access";
import type { IconName } from "@/ui/glyphs";

/**
 * The shape each catalogue entry is checked against. The check is made with satisfies, which
 * doesn't widen the object and so keeps its keys available as literal types.
 */
type Section = {
  label: string;
  description: string;
  icon: IconName;
  /** Also for whoever only runs the venue. */
  venue?: boolean;
};

/** In the order in which they are offered. */
const sections = {
  stats: {
    label: "Tavoro stats",
    description: "People, play, content and sync health",
    icon: "chart.line.uptrend.xyaxis",
    venue: true,
  },
  "venue-activity": {
    label: "Venue activity",
    description: "Live floor, attendance and dojo play",
    icon: "building.2.fill",
    venue: true,
  },
  reports: {
    label: "Reports",
    description: "Content members flagged — review within 24 hours",
    icon: "flag.fill",
  },
  users: {
    label: "Users",
    description: "Emails, temp passwords, forced syncs, last seen",
    icon: "person.crop.circle",
  },
  accounting: {
    label: "Dojo accounting",
    description: "Takings, costs, members and reimbursements",
    icon: "list.number",
    venue: true,
  },
  customers: {
    label: "Customers",
    description: "Members, locked rates, day-pass regulars",
    icon: "person.2.fill",
    venue: true,
  },
  instagram: {
    label: "Instagram",
    description: "Inbox tools, publishing, comments and insights",
    icon: "camera.fill",
  },
  tournaments: {
    label: "Active tournaments",
    description: "Current events and brackets",
    icon: "trophy.fill",
  },
  archived: {
    label: "Archived tournaments",
    description: "Restore or permanently delete",
    icon: "list.bullet.rectangle",
  },
  hero: {
    label: "Hero slides",
    description: "Home carousel: announcements and events",
    icon: "photo",
  },
  notices: { label: "Notices", description: "Dashboard announcements", icon: "bell.fill" },
  changelog: {
    label: "Changelog",
    description: "Product release notes",
    icon: "square.and.pencil",
  },
  shoes: {
    label: "Shoe catalog",
    description: "Models, colorways, and images",
    icon: "figure.run",
  },
  songs: { label: "Song durations", description: "Live-session timing coverage", icon: "timer" },
  permissions: {
    label: "Permissions",
    description: "Individual feature access",
    icon: "lock.fill",
  },
  groups: { label: "Groups", description: "Members, badges, and messaging", icon: "person.2.fill" },
  achievements: {
    label: "Achievements",
    description: "Series, tiers, and awards",
    icon: "trophy.fill",
  },
  leaderboards: {
    label: "Leaderboard jobs",
    description: "PIUGame schedulers and history",
    icon: "arrow.triangle.2.circlepath",
  },
  "venue-access": {
    label: "Venue access",
    description: "Pricing, payments, and passes",
    icon: "building.2.fill",
    venue: true,
  },
  bookings: {
    label: "Bookings",
    description: "Cabinet bookings, blocks and no-shows",
    icon: "calendar",
    venue: true,
  },
  "training-plans": {
    label: "Training plans",
    description: "Coach mode: set plans, watch adherence",
    icon: "figure.run",
    venue: true,
  },
  shop: {
    label: "Shop",
    description: "AM.PASS card inventory, orders, postage",
    icon: "bag.fill",
  },
  "fridge-tabs": {
    label: "Fridge tabs",
    description: "Open drink tabs and what people owe",
    icon: "cup.and.saucer.fill",
    venue: true,
  },
  vouchers: {
    label: "Vouchers",
    description: "Belt rewards — redeem at the till",
    icon: "gift.fill",
    venue: true,
  },
  "email-alerts": {
    label: "Email alerts",
    description: "Email yourself when money moves",
    icon: "bell.fill",
    venue: true,
  },
  "pending-songs": {
    label: "Songs to chart",
    description: "Steam Link exclusives awaiting difficulties",
    icon: "gamecontroller.fill",
  },
  "skill-suggestions": {
    label: "Skill suggestions",
    description: "Approve Phoenix 2 chart skill chips",
    icon: "sparkles",
  },
} satisfies Record<string, Section>;

/**
 * Derived from the catalogue, so a new entry there extends this union by itself.
 */
export type SectionKey = keyof typeof sections;

/**
 * The cast is needed because Object.entries types keys as plain strings, and so that venue can be
 * read on entries that don't set it. The order is that of the catalogue, as JavaScript keeps
 * insertion order for keys that aren't integers; a key such as "7" would jump to the front.
 */
const all = (Object.entries(sections) as [SectionKey, Section][]).map(([value, section]) => ({
  value,
  ...section,
}));

/** What the control panel offers, and what it shows. Nothing for whoever has no business there. */
export function controlPanelView(user: User | null | undefined, requested: string | undefined) {
  // Asked first, so an account with both rights gets the full set.
  const isFull = isAdmin(user);
  if (!isFull && !hasFeature(user, "dojo_admin")) return undefined;
  // An unset venue is falsy, so a new section stays with full administrators until it is marked.
  const offered = isFull ? all : all.filter(({ venue }) => venue);
  // Searches offered and not all: a venue user who asks for reports must not be shown it.
  const find = (key: string | undefined) => offered.find(({ value }) => value === key);
  // The defaults must stay in the offered list: were venue-access to lose its venue mark, a venue
  // user with an unknown request would get no view. As it is, “nonsense” gives them venue-access,
  // and an administrator tournaments.
  const shown = find(requested) ?? find(isFull ? "tournaments" : "venue-access");
  return shown && { isFull, offered, shown };
}
