import { ctx } from "expo-router/_ctx";

/**
 * Fetches the code of all pages while the browser is idle. A page whose code is there opens at once; for any other
 * the browser shows a gap first, and never for less than 0.3 s.
 */
export function warmRoutes() {
  const rest = ctx.keys();
  const next = async () => {
    const key = rest.shift();
    if (!key) return;
    await Promise.resolve(ctx(key)).catch(() => undefined);
    requestIdleCallback(next);
  };
  requestIdleCallback(next, { timeout: 2_000 });
}
