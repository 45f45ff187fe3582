import type { Id } from "@/api/address";
import { adminApi } from "@/api/registry";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { confirmAsync } from "@/ui/dialogs";

/** The writes of all tabs, of which one runs at a time. */
export function useVenueWrites() {
  const { busy, run, tell, banner } = useAdminWrites("venue-access");
  return {
    busy,
    run,
    /** Says in the banner why nothing was sent. */
    refuse: (sentence: string) => tell({ error: sentence }),
    async revoke(kind: "day_pass" | "subscription", id: Id, username?: string | null) {
      const what = kind === "day_pass" ? "day pass" : "subscription";
      const whose = username ? ` for @${username}` : "";
      const isSure = await confirmAsync("Revoke venue access", `Revoke this ${what}${whose}?`, {
        confirmLabel: "Revoke",
        destructive: true,
      });
      if (!isSure) return;
      run({
        send: () => adminApi.venue.revoke(kind, id),
        done: "Venue access revoked.",
        failed: "Could not revoke access.",
      });
    },
    banner,
  };
}

export type VenueWrites = ReturnType<typeof useVenueWrites>;

/** What each tab gets of the panel. No venue until it is known, and nothing can be granted before. */
export type TabProps = { venueId: Id | undefined; writes: VenueWrites };
