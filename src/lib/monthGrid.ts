const twoDigits = (value: number) => String(value).padStart(2, "0");

/** The day on the phone's calendar, as YYYY-MM-DD; empty for an invalid instant. */
export function dayKeyOf(instant: number) {
  const date = new Date(instant);
  if (Number.isNaN(date.getTime())) return "";
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

const formats = new Map<string, Intl.DateTimeFormat>();

/** Kept, as making one is slow on Android. */
function formatIn(timeZone: string) {
  const format =
    formats.get(timeZone) ??
    new Intl.DateTimeFormat("en-GB", {
      timeZone,
      year: "numeric",
      month: "2-digit",
      day: "2-digit",
    });
  formats.set(timeZone, format);
  return format;
}

/** The day on the calendar of a time zone, as YYYY-MM-DD. Throws for a zone that the phone doesn't know. */
export function dayIn(timeZone: string, instant: number) {
  const parts = formatIn(timeZone).formatToParts(instant);
  return (["year", "month", "day"] as const)
    .map((type) => parts.find((part) => part.type === type)?.value)
    .join("-");
}

export type GridDay = {
  /** The phone's midnight that begins the day. */
  date: number;
  key: string;
  inMonth: boolean;
  isToday: boolean;
};

/** Six weeks from Monday to Sunday around the month of an instant, as every calendar draws them. */
export function buildMonthGrid(instant: number, today = dayKeyOf(Date.now())): GridDay[] {
  const shown = new Date(instant);
  const year = shown.getFullYear();
  const month = shown.getMonth();
  const daysBefore = (new Date(year, month, 1).getDay() + 6) % 7;
  return Array.from({ length: 42 }, (_, cell) => {
    const day = new Date(year, month, 1 - daysBefore + cell);
    const key = dayKeyOf(day.getTime());
    return {
      date: day.getTime(),
      key,
      inMonth: day.getMonth() === month,
      isToday: key === today,
    };
  });
}
