export const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** The promise, unless it takes longer than `ms`: then a failure with this message. */
export function within<T>(ms: number, promise: Promise<T>, message = "Took too long") {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(message)), ms);
  });
  return Promise.race([promise, late]).finally(() => clearTimeout(timer));
}
