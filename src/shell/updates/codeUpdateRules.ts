/** After this long in the background, nobody minds a restart. */
const RELAUNCH_AFTER_BACKGROUND_MS = 15 * 60_000;

export const shouldCheckForUpdates = (build: {
  isEnabled: boolean;
  isDev: boolean;
  platform: string;
}) => build.isEnabled && !build.isDev && build.platform !== "web";

export function shouldApplyImmediately(
  backgroundedAt: number | null | undefined,
  now: number,
  threshold = RELAUNCH_AFTER_BACKGROUND_MS,
) {
  const away = now - (backgroundedAt ?? Number.NaN);
  return !Number.isFinite(away) || away >= threshold;
}
