/*
 * Tells that a week has no charts, in words that depend on the division, in place of the board.
 */
import { EmptyState } from "@/ui/states";
import type { Division } from "../week";

export const NoCharts = ({ division }: { division: Division }) =>
  division === "coop" ? (
    <EmptyState
      title="No Co-Op picks for this week yet"
      body="Co-Op WC is a new division — the picker generates 5 charts per week."
    />
  ) : (
    <EmptyState title="No charts in this week" body="Pull to refresh once the picker has run." />
  );
