export const scrollEventMs = 80;

/** Closer to the newest message than this, the thread follows it. */
export const followedWithin = 80;

/** From here on, a button leads back to the newest message. */
export const farFrom = 320;
