import type {
  DayKey,
  SessionType,
  SetListChart,
  TrainingPlanBody,
  TrainingPlanSettings,
} from "@/api/records/trainingPlans";

/** Without a reason of its own, a chart is there for what the player has made of it so far. */
export type SetListChoice = Pick<SetListChart, "chart_id"> & Partial<Pick<SetListChart, "reason">>;

/** What was decided about a single day. */
export type DayChange = {
  swappedTo?: SessionType;
  skipped?: boolean;
  setList?: SetListChoice[];
};

/** A plan as it held from one day to another. A change makes a new one with the same id, so that the past stays. */
export type Plan = Omit<TrainingPlanBody, "weeks"> & {
  id: number;
  preset_key: string;
  created_by_name: string;
  /** Its weeks begin on that weekday. */
  starts_on: DayKey;
  ends_on: DayKey;
  from: DayKey;
  until: DayKey;
  /** All versions of the plan share them. */
  changes: Map<DayKey, DayChange>;
};

export type Trainee = { settings: TrainingPlanSettings; plans: readonly Plan[] };
