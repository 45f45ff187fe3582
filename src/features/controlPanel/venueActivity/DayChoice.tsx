import type { VenueActivityDay } from "@/api/records/venueActivity";
import { Select } from "@/ui/Select";
import { dayOptions } from "./activity";

type DayChoiceProps = {
  days: readonly VenueActivityDay[];
  day: string;
  onDay: (day: string) => void;
};

/** The day that the panel looks at more closely. */
export const DayChoice = ({ days, day, onDay }: DayChoiceProps) => (
  <Select options={dayOptions(days)} value={day} onChange={onDay} />
);
