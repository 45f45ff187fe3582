import { type AgeRule, ageLabel, readTime, shortDate } from "@/lib/time";

/** What can't be read as a time is shown as it came. */
const ageBy = (rule: AgeRule) => (value: string | null | undefined, now: number) => {
  const time = readTime(value);
  return Number.isNaN(time) ? (value ?? "") : ageLabel(time, now, rule);
};

/** "5m ago", and never a date. */
export const postAge = ageBy({ suffix: " ago" });

/** The date after one day. */
export const ownPostAge = ageBy({ days: 1, later: shortDate });

/** The date after a week. */
export const activityTimeAgo = ageBy({ days: 7, later: shortDate });
