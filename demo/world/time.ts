export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** A time in the service's format. */
export const serverTime = (instant: number) =>
  new Date(instant).toISOString().slice(0, 19).replace("T", " ");
