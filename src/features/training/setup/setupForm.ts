import type { Id } from "@/api/address";
import type {
  BandOffsets,
  ChartModeKey,
  DayKey,
  PlanBlock,
  PlanTemplateDay,
} from "@/api/records/trainingPlans";
import type { GoalKind } from "./options";

export type SetupDay = PlanTemplateDay & { hj: boolean; skills: string[] };

/** By weekday, starting with Sunday. Null for rest days. */
export type SetupWeek = readonly (SetupDay | null)[];

/** What the player has entered for each kind of goal. Only the chosen kind is sent. */
export type SetupGoal = {
  kind: GoalKind;
  mode: ChartModeKey;
  level: number;
  grade: string;
  count: number;
  hj: boolean;
  metric: ChartModeKey | "overall";
  target: string;
  date: DayKey;
  label: string;
};

export type PlanSetupForm = {
  isEdit: boolean;
  /** The plan to be changed. Without one a new plan is made. */
  plan?: { id: Id; startsOn: DayKey };
  name: string;
  /** The preset that the week follows until one of its days is changed. */
  presetKey: string;
  template: SetupWeek;
  weeks: number;
  block: PlanBlock;
  benchmarkEvery: number;
  goal: SetupGoal;
  /** The weekdays and the longest session. */
  days: readonly number[];
  minutes: number;
  bands: Record<ChartModeKey, BandOffsets>;
  hjGameNos: readonly Id[];
  reminders: boolean;
  reminderHour: number;
  weight: string;
};
