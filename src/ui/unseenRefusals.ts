/**
 * Refusals that have just been shown. If what a write was for is gone, the refetch that follows takes whatever shows the
 * refusal along, before anybody can have read it.
 */
export const unseenRefusals = new Map<string, { at: number; tell: () => void }>();

/** Whoever presses something, or closes what shows them, has seen them. */
export const markRefusalsSeen = () => unseenRefusals.clear();
