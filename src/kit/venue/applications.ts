/*
 * Lists who has asked to visit a venue and sends the staff's decisions. Before sending,
 * decideApplication looks in a newly fetched list for a decision on the same application, and
 * throws a refusal that names the colleague if there is one. lookForDecision serves this check
 * and, given a decision and a note, finds only that very one.
 */
import { lookForChanged, readFirst, refusal } from "@/api/lostAnswers";
import type { VisitApplication } from "@/api/records/venueAccess";
import { venueAccessApi } from "@/api/registry";
import { plainRecord } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { authorName } from "../people/authorName";
import { VENUE_SLUG } from "./venue";

/** Who has asked to visit the venue, with what the staff have decided. */
export const fetchApplications = async (slug = VENUE_SLUG) =>
  recordsIn(recordFrom(await venueAccessApi.adminVisitApplications(slug, "")).applications).map(
    plainRecord,
  );

export const isPending = ({ status }: VisitApplication) => status === "pending";

/** Without a decision it looks for any. */
export const lookForDecision = (
  { id, venue_slug }: VisitApplication,
  isApproved?: boolean,
  note = "",
) =>
  lookForChanged(
    () => fetchApplications(venue_slug),
    id,
    (each) => {
      if (isPending(each)) return false;
      // Has to come before the comparison below, where undefined equals neither true nor false and
      // no decision would match.
      if (isApproved === undefined) return true;
      // Once pending is ruled out, any status but "approved" counts as declined. A missing note
      // equals an empty one.
      return (each.status === "approved") === isApproved && (each.admin_note ?? "") === note;
    },
  );

/** Sends a decision, unless a colleague has made one. */
export async function decideApplication(
  application: VisitApplication,
  approve: boolean,
  note?: string,
) {
  const { id, username } = application;
  const decided = await readFirst(lookForDecision(application));
  if (decided) {
    const { status, decided_by_username: by } = decided;
    const decision = status === "approved" ? "approved" : "declined";
    throw refusal(
      `${by ? authorName(by) : "Somebody else"} has already ${decision} ${authorName(username, "Unknown")}.`,
    );
  }
  return venueAccessApi.decideVisitApplication(id, approve, note);
}
