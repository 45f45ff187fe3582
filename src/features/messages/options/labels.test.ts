/*
 * Checks the short time labels against a fixed `now`, so the results don't depend on the day of
 * the run, and the initials made from titles.
 */
import { formatShortWhen, getInitials } from "./labels";

const now = Date.UTC(2026, 2, 12, 12);
/**
 * Writes a UTC time without a zone: `ago(30)` is `2026-03-11 06:00:00`. A negative number lies
 * ahead, so -0.02 hours is 72 seconds from `now`.
 */
const ago = (hours: number) =>
  new Date(now - hours * 3_600_000).toISOString().slice(0, 19).replace("T", " ");

test.each([
  ["in a minute", ago(-0.02), /^\d{1,2}:\d\d/],
  ["30 hours ago", ago(30), /^yesterday$/],
  ["almost 7 days ago", ago(6.9 * 24), /^6d$/],
  ["exactly 7 days ago", ago(7 * 24), /^Mar 5$/],
  ["unreadable", "soon", /^$/],
  ["absent", undefined, /^$/],
])("a time %s", (_, value, label) => {
  expect(formatShortWhen(value, now)).toMatch(label);
});

test.each([
  ["thursday  doubles club", "TD"],
  ["k", "K"],
  ["🎯 team", "🎯T"],
  ["   ", "SQ"],
])("the initials of %j are %s", (title, initials) => {
  expect(getInitials(title)).toBe(initials);
});
