export const isAtWork = () => false;

/** Computers keep their connection. */
export const unbroken = <T>(work: () => Promise<T>) => work();
