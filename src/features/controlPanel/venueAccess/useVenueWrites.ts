import { useState } from "react";
import type { Id } from "@/api/address";
import { adminApi } from "@/api/registry";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { confirmAsync } from "@/ui/dialogs";

/** The writes of all tabs, of which one runs at a time. */
export function useVenueWrites() {
  const { busy, run, banner } = useAdminWrites("venue-access");
  const [refusal, setRefusal] = useState("");
  const onDismiss = () => {
    setRefusal("");
    banner.onDismiss();
  };
  const send: typeof run = (job, onDone) => {
    setRefusal("");
    run(job, onDone);
  };
  return {
    busy,
    run: send,
    /** Says in the banner why nothing was sent. */
    refuse(sentence: string) {
      onDismiss();
      setRefusal(sentence);
    },
    async revoke(kind: "day_pass" | "subscription", id: Id, username?: string | null) {
      const what = kind === "day_pass" ? "day pass" : "subscription";
      const whose = username ? ` for @${username}` : "";
      const isSure = await confirmAsync("Revoke venue access", `Revoke this ${what}${whose}?`, {
        confirmLabel: "Revoke",
        destructive: true,
      });
      if (!isSure) return;
      send({
        send: () => adminApi.venue.revoke(kind, id),
        done: "Venue access revoked.",
        failed: "Could not revoke access.",
      });
    },
    banner: { ...banner, error: refusal || banner.error, onDismiss },
  };
}

export type VenueWrites = ReturnType<typeof useVenueWrites>;

/** What each tab gets of the panel. No venue until it is known, and nothing can be granted before. */
export type TabProps = { venueId: Id | undefined; writes: VenueWrites };
