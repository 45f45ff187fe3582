import { dayLabel } from "@/lib/time/dates";
import { parseDayKey } from "@/lib/time/days";
import { useDay } from "@/ui/useDay";

/** "Today" until midnight. */
export const useDayLabel = (day: string) => dayLabel(day, parseDayKey(useDay()));
