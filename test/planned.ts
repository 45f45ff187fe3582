const planned: string[] = [];

/**
 * For errors that a test causes on purpose and a boundary catches: React would log each of them with the whole tree.
 * Known by some of their words, so that any other still shows.
 */
export const planError = (...words: string[]) => void planned.push(...words);

/** An error without words is about an answer in another shape, which only tests send. */
export const isPlanned = (error: unknown) =>
  (error as Error | null)?.message === "" || planned.some((words) => String(error).includes(words));
