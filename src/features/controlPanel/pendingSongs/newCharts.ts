import { createDrafts } from "@/lib/drafts";

/** The chart that is being typed, by song. */
export const newCharts = createDrafts("pending-chart", { mode: "Double", level: "" });
