export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The day's hours pressed into those at which people play. What would then lie in the future stays. */
export function whenAwake(at: number, now: number) {
  const time = at % day;
  const awake = at - time + 11 * hour + Math.floor((time * 10) / 24);
  return awake < now ? awake : at;
}

/** A time in the service's format. */
export const serverTime = (instant: number) =>
  new Date(instant).toISOString().slice(0, 19).replace("T", " ");
