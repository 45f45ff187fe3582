/** Linked accounts redirect here after signing in. The page that started it handles them. */
const returns = /\b(youtube|instagram)-callback\b/;

/** The page that an external link opens, or null. */
export function redirectSystemPath({ path }: { path: string; initial: boolean }) {
  return returns.test(path) ? null : path;
}
