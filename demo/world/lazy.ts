/** Created on first use. */
export function lazy<T>(create: () => T) {
  let made: T | undefined;
  return () => {
    made ??= create();
    return made;
  };
}
