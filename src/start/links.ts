import { refreshAll } from "@/api/cache";
import { queryClient } from "@/api/queryClient";
import { leadOn } from "@/shell/openPath";
import { pagesThere } from "@/shell/routes";

/** Linked accounts redirect here after signing in. */
const returns = /\b(youtube|instagram)-callback\b/;

/** The page that an external link opens, or null. */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }) {
  if (returns.test(path)) {
    // The page that started it handles them, but waits only until the app is in front.
    refreshAll(queryClient);
    return null;
  }
  // Without the first one, the router draws nothing.
  return initial ? path : pagesThere().then(() => leadOn(path));
}
