export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** A time as the service writes it. */
export const serverTime = (instant: number) =>
  new Date(instant).toISOString().slice(0, 19).replace("T", " ");
