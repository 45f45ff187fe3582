/*
 * Loads the report and shows either the results or the ways to get scores, as the report's
 * has_scores flag decides. The refresh hook is held here, above that choice, so its busy state and
 * its note outlast the switch between the two views when a refresh brings the first scores.
 */
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { hypotheticalTitlesQuery } from "../queries";
import { ToolPage } from "../ToolPage";
import { EmptyView } from "./EmptyView";
import { ResultsView } from "./ResultsView";
import { useRefreshPhoenix1 } from "./useRefreshPhoenix1";

/** What the player's scores of the game's earlier version would be worth now. The service does the rating. */
export function HypotheticalTitlesScreen() {
  const report = usePageQuery(hypotheticalTitlesQuery);
  const archive = useRefreshPhoenix1();
  return (
    <ToolPage
      eyebrow="HYPOTHETICAL TITLES"
      blurb="Your Phoenix 1 best scores, re-scored through the Phoenix 2 Pumbility formula and the official Singles and Doubles title ladders."
    >
      <QueryView query={report}>
        {(data) =>
          data.has_scores ? (
            <ResultsView report={data} archive={archive} />
          ) : (
            <EmptyView report={data} archive={archive} />
          )
        }
      </QueryView>
    </ToolPage>
  );
}
