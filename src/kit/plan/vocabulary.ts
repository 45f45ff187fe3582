import type {
  DayKey,
  DayStatus,
  LevelRange,
  PlanBand,
  SessionType,
} from "@/api/records/trainingPlans";
import { englishNumber } from "@/lib/figures";
import { englishDay, weekdayNames } from "@/lib/time/dates";
import { utcMidnight, weekdayOf } from "@/lib/time/days";
import { type Color, inks } from "@/ui/colors";

type Hex = `#${string}`;

type SessionMeta = {
  label: string;
  short: string;
  color: Hex;
  icon: string;
  blurb: string;
  /** Counts as a hard session. */
  hard: boolean;
};

export const SESSION_META: Readonly<Record<SessionType, SessionMeta>> = {
  rest: {
    label: "Rest",
    short: "Rest",
    color: "#94a3b8",
    icon: "💤",
    blurb: "No plays. Recovery is training.",
    hard: false,
  },
  easy: {
    label: "Easy",
    short: "Easy",
    color: "#60a5fa",
    icon: "🌤️",
    blurb: "Comfortable charts, clean feet, low heart rate.",
    hard: false,
  },
  steady: {
    label: "Steady",
    short: "Steady",
    color: inks.emerald,
    icon: "🎯",
    blurb: "Below your level, relaxed clears.",
    hard: false,
  },
  long: {
    label: "Long",
    short: "Long",
    color: "#2dd4bf",
    icon: "🛣️",
    blurb: "The steady band for longer: volume without strain.",
    hard: false,
  },
  threshold: {
    label: "Threshold",
    short: "Thresh",
    color: "#fde047",
    icon: "⚡",
    blurb: "At your competitive level, playing for grades.",
    hard: true,
  },
  vo2max: {
    label: "VO2max",
    short: "VO2",
    color: "#fb923c",
    icon: "🔥",
    blurb: "Above your level, going for passes.",
    hard: true,
  },
  competition: {
    label: "Competition",
    short: "Comp",
    color: inks.red,
    icon: "🏆",
    blurb: "Charts that move your Pumbility.",
    hard: true,
  },
  technique: {
    label: "Technique",
    short: "Tech",
    color: inks.violet,
    icon: "🧩",
    blurb: "One skill, drilled below your level.",
    hard: false,
  },
  benchmark: {
    label: "Benchmark",
    short: "Bench",
    color: "#f472b6",
    icon: "📏",
    blurb: "Your benchmark charts, measured.",
    hard: true,
  },
};

/** What players choose from, as it is offered. Only the plan itself places benchmarks. */
export const SESSION_CHOICES: readonly SessionType[] = [
  "easy",
  "steady",
  "long",
  "threshold",
  "vo2max",
  "competition",
  "technique",
  "rest",
];

/** What a session is shown as. The service may send a type that this version doesn't know. */
export const sessionMeta = (type: unknown): SessionMeta =>
  Object.hasOwn(SESSION_META, String(type))
    ? SESSION_META[type as SessionType]
    : SESSION_META.steady;

/** The name of a session's type, or the text itself for one that this version doesn't know. */
export const typeName = (type: string) =>
  Object.hasOwn(SESSION_META, type) ? SESSION_META[type as SessionType].label : type;

type BandMeta = { label: string; short: string; color: Hex };

export const BAND_META: Readonly<Record<PlanBand | "competition", BandMeta>> = {
  easy: { label: "Easy", short: "Easy", color: "#60a5fa" },
  steady: { label: "Steady", short: "Steady", color: inks.emerald },
  threshold: { label: "Threshold", short: "Thresh.", color: "#fde047" },
  vo2max: { label: "VO2max", short: "VO2", color: "#fb923c" },
  competition: { label: "Competition", short: "Comp.", color: inks.red },
};

/** Without competition: its charts may have any level. */
export const BAND_ORDER: readonly PlanBand[] = ["easy", "steady", "threshold", "vo2max"];

export const bandColor = (band: unknown): Hex =>
  Object.hasOwn(BAND_META, String(band))
    ? BAND_META[band as PlanBand].color
    : SESSION_META.rest.color;

export const MODE_COLORS = { single: "#ef4444", double: "#10b981" } as const;

export const WEEKDAY_LONG = [
  "Sunday",
  "Monday",
  "Tuesday",
  "Wednesday",
  "Thursday",
  "Friday",
  "Saturday",
] as const;

/** Weeks are shown from Monday to Sunday. */
export const WEEK_ORDER = [1, 2, 3, 4, 5, 6, 0] as const;

type StatusTone = "quiet" | "good" | "warn" | "bad";

type StatusMeta = { label: string; glyph: string; tone: StatusTone };

export const STATUS_META: Readonly<Record<DayStatus, StatusMeta>> = {
  none: { label: "", glyph: "", tone: "quiet" },
  unplanned: { label: "Played", glyph: "•", tone: "quiet" },
  skipped: { label: "Skipped", glyph: "–", tone: "quiet" },
  rest: { label: "Rested", glyph: "✓", tone: "good" },
  rest_broken: { label: "Played on a rest day", glyph: "!", tone: "warn" },
  upcoming: { label: "Coming up", glyph: "·", tone: "quiet" },
  today: { label: "Today", glyph: "·", tone: "quiet" },
  in_progress: { label: "In progress", glyph: "◐", tone: "good" },
  missed: { label: "Missed", glyph: "✕", tone: "bad" },
  done: { label: "Done", glyph: "✓", tone: "good" },
  partial: { label: "Partial", glyph: "◐", tone: "warn" },
  off_plan: { label: "Off plan", glyph: "✕", tone: "bad" },
};

export const statusMeta = (status: unknown): StatusMeta =>
  Object.hasOwn(STATUS_META, String(status)) ? STATUS_META[status as DayStatus] : STATUS_META.none;

const signals = { good: inks.emerald, warn: inks.amber, bad: inks.red };

export const toneColor = (tone: StatusTone, fallback: Color): Color =>
  tone === "quiet" ? fallback : signals[tone];

/** For how well something went, from 0 to 1. */
export function scoreColor(score: number | null | undefined, fallback: Color): Color {
  if (score == null) return fallback;
  return score >= 0.6 ? signals.good : score >= 0.3 ? signals.warn : signals.bad;
}

type Figure = number | string | null | undefined;

/** Halves round up, even below 0: -2.5 gives -2. */
const round = (value: number) => Math.floor(value + 0.5);

/** A number, or one as text; nothing if it is missing or isn't a number. */
function readFigure(value: Figure) {
  const number = value === null ? Number.NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/** "45 min", "2 h", "2 h 05". */
export function fmtMinutes(value: Figure) {
  const minutes = Math.max(0, round(readFigure(value) ?? 0));
  if (minutes < 60) return `${minutes} min`;
  const rest = minutes % 60;
  return `${Math.floor(minutes / 60)} h${rest ? ` ${String(rest).padStart(2, "0")}` : ""}`;
}

/** "12,000", or a dash for what is missing. A null counts as 0. */
export function fmtInt(value: Figure) {
  const number = value === null ? 0 : readFigure(value);
  return number === undefined ? "—" : englishNumber(round(number));
}

/** A change with its sign: "+1,500", "−12", "±0". */
export function fmtDelta(value: Figure) {
  const number = readFigure(value);
  if (number === undefined) return "";
  if (number === 0) return "±0";
  return `${number > 0 ? "+" : "−"}${englishNumber(Math.abs(round(number)))}`;
}

/** For what is in percent already. */
export function fmtPct(value: Figure) {
  const number = readFigure(value);
  return number === undefined ? "—" : `${round(number)}%`;
}

/** For a share from 0 to 1. */
export const scoreToPct = (share: number | null | undefined) =>
  share == null ? "—" : fmtPct(share * 100);

/** "Wed 5 Mar", or "5 Mar" without the weekday. What is no day is shown unchanged. */
export function fmtDay(day: DayKey, weekday = true) {
  const time = utcMidnight(day);
  if (time === undefined) return day;
  return weekday ? `${weekdayNames[weekdayOf(day)]} ${englishDay(time)}` : englishDay(time);
}

/** "S18", "D22", and "Lv.3" for everything that is neither. */
export function levelTag(
  mode: string | null | undefined,
  level: number | string | null | undefined,
) {
  const letters: Record<string, string> = { single: "S", double: "D" };
  return `${letters[String(mode).toLowerCase()] ?? "Lv."}${level ?? "?"}`;
}

/** "S14–17". */
export function rangeText(range: LevelRange | null | undefined, prefix = "") {
  if (range?.min == null || range.max == null) return "";
  const { min, max } = range;
  return min === max ? `${prefix}${max}` : `${prefix}${min}–${max}`;
}
