/*
 * Turns the numbers of a standing into texts ready to show. Percentile, milestone and ceiling are
 * looked at in that order, and each adds a figure if its main number is there, so the list has
 * from none to three entries.
 */
import type { ModePopulation } from "@/api/records/training";
import { fmtNum } from "@/lib/figures";
import type { HelpTopic } from "../help/trainingHelp";

type StandingFigure = {
  topic: HelpTopic;
  label: string;
  value: string;
  unit?: string;
  sub: string;
};

/** The figures of a player's standing that the service has sent. */
export function standingFigures({ percentile, milestone, ceiling }: ModePopulation) {
  const figures: StandingFigure[] = [];
  // The loose comparison drops null and undefined but keeps a 0.
  if (percentile?.percentile != null) {
    figures.push({
      topic: "percentile",
      label: "PERCENTILE",
      value: String(percentile.percentile),
      unit: "th",
      sub: `#${percentile.rank ?? "—"} of ${percentile.total_users ?? "—"}`,
    });
  }
  if (milestone?.target_level != null) {
    figures.push({
      topic: "milestone",
      label: "NEXT MILESTONE",
      value: `L${milestone.target_level}`,
      sub: milestone.already_met
        ? "cleared the bar"
        : `${fmtNum(milestone.gap_percent, 0)}% load to go`,
    });
  }
  // A delta of 0 is told as "+0"; a missing one as a dash.
  if (ceiling?.ceiling_level != null) {
    figures.push({
      topic: "ceiling",
      label: "CEILING",
      value: `L${ceiling.ceiling_level}`,
      sub: `+${ceiling.delta ?? "—"} from comfort`,
    });
  }
  return figures;
}
