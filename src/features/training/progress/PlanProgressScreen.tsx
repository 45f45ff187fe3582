/*
 * Shows training by week and, where there is no plan, lets the player choose how many weeks to
 * see. The choice feeds the query, whose answer supplies the subtitle, decides whether the chips
 * appear and fills the cards.
 */
import { useState } from "react";
import { Chips } from "@/ui/Chips";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { PlanPage } from "../PlanPage";
import { ProgressCards } from "./ProgressCards";
import { headline } from "./progress";
import { progressQuery } from "./queries";

const spans = [4, 8, 12].map((value) => ({ value, label: `${value} weeks` }));
/** What the service shows unasked. */
const usualSpan = 8;

/** The player's training, week by week. */
export function PlanProgressScreen() {
  // Undefined until a chip is pressed, so the first request leaves the span to the service while
  // the chips mark 8. The value is also the key of the cards.
  const [span, setSpan] = useState<number>();
  const query = useDailyQuery(progressQuery(span));
  return (
    <PlanPage title="Progress" sub={headline(query.data)} refresh={[query]}>
      <QueryView query={query} errorText="Could not load progress." plainError>
        {(progress) => (
          <>
            {!progress.plan && (
              <Row gap="s" wrap>
                <Chips options={spans} value={span ?? usualSpan} onChange={setSpan} />
              </Row>
            )}
            {/* Another span is another page: its cards, too, are drawn in turn. */}
            <ProgressCards key={span} progress={progress} />
          </>
        )}
      </QueryView>
    </PlanPage>
  );
}
