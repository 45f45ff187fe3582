/** Computers keep their connection. */
export const stayAwake = <T>(work: () => Promise<T>, _afterMs?: number): Promise<T> => work();
