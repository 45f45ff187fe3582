/** The phone's JavaScript engine lacks it. `test/builtIns.test.ts` keeps out what else it lacks. */
function toSorted<T>(this: readonly T[], compare?: (a: T, b: T) => number) {
  return [...this].sort(compare);
}

if (!("toSorted" in Array.prototype)) {
  // Like all built-in methods, it stays out of `for … in`, with which libraries go over lists.
  Object.defineProperty(Array.prototype, "toSorted", {
    value: toSorted,
    configurable: true,
    writable: true,
  });
}
