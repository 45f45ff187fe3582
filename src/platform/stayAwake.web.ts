export const isAtWork = () => false;

/** Computers keep their connection. */
export const stayAwake = <T>(work: () => Promise<T>) => work();
