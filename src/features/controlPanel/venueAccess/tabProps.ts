import type { Id } from "@/api/address";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";

/** What the panel's tabs share. No venue until it is known, and nothing can be granted before. */
export type TabProps = { venueId: Id | undefined; writes: AdminWrites };
