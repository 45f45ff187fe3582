import type { ModePopulation } from "@/api/records/training";
import { fmtNum } from "@/lib/figures";

/** The figures of a player's standing that the service has sent. */
export function standingFigures({ percentile, milestone, ceiling }: ModePopulation) {
  const figures = [
    {
      topic: "percentile",
      label: "PERCENTILE",
      figure: percentile?.percentile,
      value: `${percentile?.percentile}`,
      unit: "th",
      sub: `#${percentile?.rank ?? "—"} of ${percentile?.total_users ?? "—"}`,
    },
    {
      topic: "milestone",
      label: "NEXT MILESTONE",
      figure: milestone?.target_level,
      value: `L${milestone?.target_level}`,
      sub: milestone?.already_met
        ? "cleared the bar"
        : `${fmtNum(milestone?.gap_percent, 0)}% load to go`,
    },
    {
      topic: "ceiling",
      label: "CEILING",
      figure: ceiling?.ceiling_level,
      value: `L${ceiling?.ceiling_level}`,
      sub: `+${ceiling?.delta ?? "—"} from comfort`,
    },
  ] as const;
  return figures.filter(({ figure }) => figure != null).map(({ figure: _, ...tile }) => tile);
}
