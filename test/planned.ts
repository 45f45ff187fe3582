const planned: string[] = [];

/**
 * For errors that a test causes on purpose and a boundary catches: React would log each of them with the whole tree.
 * Known by some of their words, so that any other still shows.
 */
export const planError = (...words: string[]) => void planned.push(...words);

export const isPlanned = (error: unknown) => planned.some((words) => String(error).includes(words));
