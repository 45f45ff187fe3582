/*
 * Turns loaded account records into the short texts of the admin list and narrows that list by a
 * typed search. accountFacts builds one line per account from the login and location labels, the
 * PIUGAME link and the waiver count. Nothing here fetches or keeps state, so the texts follow
 * entirely from the records passed in and the current time.
 */
import type { AdminUserSummary, SignedWaiver } from "@/api/records/adminUsers";
import { plural } from "@/lib/labels";
import { ageLabel } from "@/lib/time/ages";
import { dateFormat } from "@/lib/time/dates";
import { parseServerTime } from "@/lib/time/instants";

const fullDate = dateFormat({ day: "numeric", month: "short", year: "numeric" });

export function lastLoginLabel(value: string | null | undefined, now = Date.now()) {
  // A time that parses to NaN ends here, so ageLabel gets only real numbers.
  const time = parseServerTime(value);
  if (Number.isNaN(time)) return "never logged in";
  return ageLabel(time, now, { justNow: "online now", suffix: " ago", days: 30, later: fullDate });
}

type Place = Pick<
  AdminUserSummary,
  "location_city" | "location_country" | "timezone" | "last_login_ip"
>;

export function locationLabel(account: Place) {
  const { location_city: city, location_country: country, timezone, last_login_ip: ip } = account;
  // A city counts only together with a country. With the city "Lyon", no country and the timezone
  // "Europe/Paris", the label is "Europe/Paris"; the IP address is used only if the timezone is
  // missing too.
  if (country) return city ? `${city}, ${country}` : country;
  return timezone || (ip ? `IP ${ip}` : "location unknown");
}

/** The line below an account's name and address. */
export function accountFacts(account: AdminUserSummary) {
  // The default covers an undefined count, and zero waivers add no part to the line. A linked
  // account without a name reads "PIU linked".
  const { piugame_linked: isLinked, piugame_name: name, waiver_count: waivers = 0 } = account;
  return [
    lastLoginLabel(account.last_login_at),
    locationLabel(account),
    isLinked ? `PIU ${name || "linked"}` : "no PIU link",
    ...(waivers > 0 ? [plural(waivers, "waiver")] : []),
  ].join(" · ");
}

export function findAccounts(accounts: readonly AdminUserSummary[], typed: string) {
  // A blank search becomes "", which is part of any string, so the whole list comes back. Missing
  // names count as "" and match no other search.
  const text = typed.trim().toLowerCase();
  return accounts.filter(({ username, email, piugame_name }) =>
    [username, email, piugame_name].some((name) => (name ?? "").toLowerCase().includes(text)),
  );
}

/** Who is to be called if something happens. */
export const emergencyContact = (waiver: SignedWaiver) =>
  [waiver.emergency_name, waiver.emergency_relationship, waiver.emergency_phone]
    .filter(Boolean)
    .join(" · ");
