/*
 * Reads the service's answers about training plans field by field, so that screens can rely on
 * their shape. Small readers for charts, bookings and results are nested in larger ones, up to
 * readPlanDay and readOverview, which are exported. Lists of entries that belong to a day also
 * pass through daysOf, which drops those without a real one. The readers are constants built while
 * the module loads, so each must stand above those that use it.
 */
import type {
  CompetitiveLevel,
  DayActual,
  DayKey,
  DayPlayRow,
  PlanBooking,
  PlanDayEntry,
  PlanPreset,
  PlanSession,
  RecentSession,
  SetListChart,
  TrainingPlan,
  TrainingPlanDay,
  TrainingPlanOverview,
} from "@/api/records/trainingPlans";
import { findNumber, readNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text, untouched } from "@/lib/recordReader";
import { utcMidnight } from "@/lib/time/days";

/**
 * The least that daysOf needs to know of an entry.
 */
type Dated = { day: DayKey };

/**
 * Asks for a day that exists, not just for some text: "2025-02-30" fails.
 */
const isDated = ({ day }: Dated) => utcMidnight(day) !== undefined;

/** Without its day an entry can neither be named nor opened. */
const daysOf = <T extends Dated>(read: (record: T) => T) => {
  // Reads first and filters afterwards, so that isDated gets records and not raw values. Of { day:
  // null }, null and { day: "2026-03-05" }, only the last is left.
  const readList = listOf(read) as (value: unknown) => T[];
  return (value: unknown) => readList(value).filter(isDated);
};

const readChart = recordReader<SetListChart>({
  title: text,
  mode: text,
  jacket_url: text,
  reason: text,
  best_grade: text,
});

const readRow = recordReader<DayPlayRow>({ mode: text, title: text, grade: text });

/**
 * Used for the entries of a week and for a single day alike, so a field added here is read in
 * both.
 */
const readActual = recordReader<DayActual>({
  type_actual: text,
  calories_source: text,
  // Counts and seconds by name, of which each is read as a number where it is shown.
  by_band: untouched,
  zone_seconds: untouched,
  play_rows: listOf(readRow),
});

const readBooking = recordReader<PlanBooking>({
  starts_at: text,
  ends_at: text,
  machine_name: text,
});

const adherence = recordOf(recordReader({ note: text }));

const readEntry = recordReader<PlanDayEntry>({
  day: text,
  type: text,
  text,
  note: text,
  swapped_from: text,
  adherence,
  actual: recordOf(readActual),
  charts: listOf(readChart),
  booking: recordOf(readBooking),
});

const readSession = recordReader<PlanSession>({
  text,
  note: text,
  swapped_from: text,
  charts: listOf(readChart),
});

export const readPlanDay = recordReader<TrainingPlanDay>({
  session: recordOf(readSession),
  adherence,
  actual: recordOf(readActual),
  booking: recordOf(readBooking),
});

const readPlan = recordReader<TrainingPlan>({
  name: text,
  created_by_name: text,
  preset_key: text,
  // Goes back to the service as it came, with whatever else it holds.
  block: untouched,
  template: untouched,
  goal: untouched,
});

const readPreset = recordReader<PlanPreset>({
  key: text,
  name: text,
  blurb: text,
  mode: text,
  weeks: findNumber,
  // Each item becomes text, so [3, "easy"] gives ["3", "easy"]. Anything but an array gives an
  // empty list.
  sessions: (list) => (Array.isArray(list) ? list.map(String) : []),
});

const competitive = recordOf(
  recordReader<CompetitiveLevel>({ level: readNumber, ranges: untouched }),
);

const modes = recordOf(
  recordReader({
    single: competitive,
    double: competitive,
  }),
);

/**
 * A preset without sessions is given an empty list before it is read. The settings are passed on
 * as they came.
 */
export const readOverview = recordReader<TrainingPlanOverview>({
  plan: recordOf(readPlan),
  goal: recordOf(recordReader({ type: text, label: text, detail: text, projected_day: text })),
  settings: untouched,
  presets: listOf((preset: PlanPreset) =>
    readPreset({ ...preset, sessions: preset.sessions ?? [] }),
  ),
  competitive: modes,
  readiness: recordOf(
    recordReader({
      status: text,
      color: text,
      suggestion: recordOf(recordReader({ type: text, message: text })),
    }),
  ),
  // A text is kept as it is. Anything else is read as a list of one, to go through the same check
  // as the week: { type: "easy" } has no day, the list ends up empty, and its first item is
  // undefined.
  today: (today) => (typeof today === "string" ? today : daysOf(readEntry)([today])[0]),
  week: daysOf(readEntry),
  week_targets: recordOf(recordReader({})),
  adherence_28d: recordOf(recordReader({})),
  upcoming: daysOf(readEntry),
  recent_sessions: daysOf(recordReader<RecentSession>({ day: text, type_actual: text })),
});
