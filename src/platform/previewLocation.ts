import type { Position } from "./location";

type PreviewLocation = {
  available: boolean;
  /** Whether the phone's location is switched on. */
  services: boolean;
  foreground: boolean | "approximate";
  background: boolean;
  /** The answer to the next question for a permission. */
  grantOnRequest: boolean;
  /** `age` in ms. Without a position the phone looks for one for ever. */
  position: (Position["coords"] & { age?: number }) | null;
};

const key = "preview.location";

/**
 * Browsers can't locate in the background, so the preview plays a phone that can: as local storage says at this moment,
 * and not at all without it.
 */
export function previewLocation(): Partial<PreviewLocation> {
  try {
    return JSON.parse(localStorage.getItem(key) ?? "{}") ?? {};
  } catch {
    return {};
  }
}

export async function askInPreview(permission: "foreground" | "background") {
  const phone = previewLocation();
  if (!phone[permission] && phone.grantOnRequest) {
    localStorage.setItem(key, JSON.stringify({ ...phone, [permission]: true }));
  }
  return previewLocation()[permission] === true;
}
