import type { PlanPreset } from "@/api/records/trainingPlans";

/** The first one is what a new plan begins with. */
export const planPresets = [
  {
    key: "base",
    name: "Base",
    weeks: 4,
    blurb: "Three sessions a week that make everything else easier.",
    mode: "both",
    sessions: ["steady", "technique", "long"],
  },
  {
    key: "build",
    name: "Build",
    weeks: 8,
    blurb: "Two hard sessions a week, and lighter ones to carry them.",
    mode: "both",
    sessions: ["steady", "threshold", "technique", "vo2max", "long"],
  },
  {
    key: "doubles",
    name: "Doubles block",
    weeks: 8,
    blurb: "Doubles all week; singles only where it gets hard.",
    mode: "double",
    sessions: ["easy", "threshold", "technique", "threshold"],
  },
  {
    key: "summit",
    name: "Road to the top",
    weeks: 12,
    blurb: "Six sessions a week, for the season that counts.",
    mode: "both",
    sessions: ["easy", "threshold", "steady", "vo2max", "competition", "long"],
  },
] as const satisfies readonly PlanPreset[];
