/** What players can get closer to, with the modes to choose from. The first one is chosen with the goal. */
export const goals = {
  title: {
    label: "Next Skill Title",
    modes: [
      { value: "double", label: "Doubles" },
      { value: "single", label: "Singles" },
    ],
  },
  pumbility: {
    label: "Pumbility",
    modes: [
      { value: "both", label: "Both" },
      { value: "single", label: "Singles" },
    ],
  },
} as const;

export type Goal = keyof typeof goals;

/** A question for picks. Each seed draws others. */
export type Draw = {
  goal: Goal;
  mode: string;
  seed: number;
  /** The seed of what was shown before a refresh. */
  before?: number;
};

export const drawFor = (goal: Goal): Draw => ({
  goal,
  mode: goals[goal].modes[0].value,
  seed: Date.now(),
});

export const otherGoal = (goal: Goal): Goal => (goal === "title" ? "pumbility" : "title");
