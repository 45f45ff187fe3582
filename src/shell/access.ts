/*
 * Decides from the user record which parts of the app a person gets to see. The rights widen step
 * by step: whoever may open the control panel also sees the fridge, and whoever sees the fridge
 * also sees the check-in. `shouldShowNavItem` turns the tag of a menu entry into one of these
 * checks and adds the switches for payments and stubs. A missing user passes none of the user
 * checks.
 */
import type { User } from "@/api/records/account";

export const DOJO_MEMBER_GROUP_NAME = "Corvane";
export const DOJO_VISITOR_GROUP_NAME = "Zudi Dozudez";

/** Off, the venue's shop and memberships open on the website instead. */
export const PAYMENTS_ENABLED = true;
/** Lists pages in the menu that aren't built yet. */
export const SHOW_STUB_NAV = true;

export type AccessTag =
  "dojo-checkin" | "dojo-membership" | "dojo-fridge" | "control-panel" | "payments";

type MaybeUser = User | null | undefined;

const normalize = (value: unknown) =>
  String(value || "")
    .replace(/\s+/g, " ")
    .trim()
    .toLowerCase();

/**
 * The flag counts as true, 1 or "1"; a missing one becomes NaN and fails.
 */
export const isAdmin = (user: MaybeUser) => user?.is_admin === true || Number(user?.is_admin) === 1;

export function hasFeature(user: MaybeUser, key: string) {
  const access = user?.feature_access;
  // An array grants nothing, whatever it holds. In an object, a truthy value under the key is
  // enough.
  return !!access && !Array.isArray(access) && !!access[key];
}

export function hasGroup(user: MaybeUser, name: string) {
  const groups = Array.isArray(user?.groups) ? user.groups : [];
  // Groups come as plain names or as objects with a name. Case and extra spaces don't matter: "
  // corvane " matches "Corvane".
  return groups.some(
    (group) => normalize(typeof group === "string" ? group : group?.name) === normalize(name),
  );
}

const isOfTheVenue = (user: MaybeUser) =>
  hasGroup(user, DOJO_MEMBER_GROUP_NAME) || hasGroup(user, DOJO_VISITOR_GROUP_NAME);

export const canSeeControlPanel = (user: MaybeUser) =>
  isAdmin(user) || hasFeature(user, "dojo_admin");

export const canSeeDojoFridge = (user: MaybeUser) => canSeeControlPanel(user) || isOfTheVenue(user);

export const canSeeCheckIn = (user: MaybeUser) =>
  canSeeDojoFridge(user) || hasFeature(user, "checkin");

export function shouldShowNavItem(
  item: { access?: string; stub?: boolean },
  user: MaybeUser,
  options: { paymentsEnabled?: boolean; showStubs?: boolean } = {},
) {
  // Leaving the option out counts as enabled, so a caller has to pass an explicit false to hide
  // paid entries.
  const payments = options.paymentsEnabled !== false;
  if (item.stub && options.showStubs === false) return false;
  // An entry with no tag, or with one not listed here, is shown to everybody, signed in or not.
  switch (item.access) {
    case "dojo-checkin":
      return canSeeCheckIn(user);
    case "dojo-membership":
      return canSeeCheckIn(user) && payments;
    case "dojo-fridge":
      return canSeeDojoFridge(user) && payments;
    case "control-panel":
      return canSeeControlPanel(user);
    case "payments":
      return payments;
    default:
      return true;
  }
}
