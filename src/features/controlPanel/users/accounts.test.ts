/*
 * Checks how an account's last sign-in and its whereabouts are worded, at the limits where one
 * wording gives way to the next.
 */
import { dateFormat } from "@/lib/time/dates";
import { dayMs, hourMs, minuteMs, toServerTime } from "@/lib/time/instants";
import { lastLoginLabel, locationLabel } from "./accounts";

/**
 * Noon on 10 July 2026 in UTC, as months count from 0. Thirty days earlier is 10 June, the first
 * case below to read as a date.
 */
const now = Date.UTC(2026, 6, 10, 12);
const date = dateFormat({ day: "numeric", month: "short", year: "numeric" });

// The first case lies five minutes ahead of `now`, as with clocks that differ, and still reads
// "online now".
test.each([
  [-5 * minuteMs, "online now"],
  [30_000, "online now"],
  [59 * minuteMs, "59m ago"],
  [60 * minuteMs, "1h ago"],
  [23 * hourMs, "23h ago"],
  [dayMs, "1d ago"],
  [29 * dayMs, "29d ago"],
  [30 * dayMs, date(now - 30 * dayMs)],
])("a sign-in %i ms ago reads %s", (ago, label) => {
  expect(lastLoginLabel(toServerTime(now - ago), now)).toBe(label);
});

test.each(["", null, "soon"])("%p is no sign-in", (value) => {
  expect(lastLoginLabel(value, now)).toBe("never logged in");
});

const [city, country, zone, ip] = ["Leeds", "United Kingdom", "Europe/London", "203.0.113.7"];

// A city counts only along with its country; otherwise the time zone is taken, then the IP.
test.each([
  [{ location_city: city, location_country: country, timezone: zone }, "Leeds, United Kingdom"],
  [{ location_country: country }, country],
  [{ location_city: city, timezone: zone, last_login_ip: ip }, zone],
  [{ location_city: city, last_login_ip: ip }, `IP ${ip}`],
  [{ location_city: city }, "location unknown"],
])("%j is in %s", (account, label) => expect(locationLabel(account)).toBe(label));
