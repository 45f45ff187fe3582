/** Sign-ins elsewhere return to these addresses, and whoever started them takes them up. */
const returns = /\b(youtube|instagram)-callback\b/;

/** Which page a link from outside opens; null for none. */
export function redirectSystemPath({ path }: { path: string; initial: boolean }) {
  return returns.test(path) ? null : path;
}
