import type { PlatformActivity } from "@/api/records/platformStats";
import { formatNumber } from "@/lib/figures";
import { Bars } from "../Bars";
import { reportDay } from "../labels";

/** How many members had the app open, day by day. */
export const ActivityDays = ({ days }: { days: PlatformActivity["by_day"] }) => (
  <Bars
    tint="skill"
    data={days.map(({ day, active_users, samples }) => ({
      label: reportDay(day, false),
      value: active_users,
      caption: `${formatNumber(samples)} samples`,
    }))}
  />
);
