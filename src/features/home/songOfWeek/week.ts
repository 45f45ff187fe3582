const day = 86_400_000;

/** Numbers the weeks. They change on Monday at 00:00 UTC. */
export const weekOf = (time: number) => Math.floor((time - 4 * day) / (7 * day));
