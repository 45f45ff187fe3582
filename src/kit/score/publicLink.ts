import type { Id } from "@/api/address";
import { WEB_ORIGIN } from "@/settings";

const PUBLIC_SHARE_BASE = WEB_ORIGIN;

/** Everything with a public page, by the first segment of its path. */
type PublicKind = "play" | "song" | "post" | "upscore" | "clear" | "weekly-play" | "live";

export const publicLink = (kind: PublicKind, id: Id) =>
  `${PUBLIC_SHARE_BASE}/${kind}/${encodeURIComponent(id)}`;
