/*
 * Renders the page that explains the rating. One query runs here, and its record is handed whole
 * to six cards, from the formula down to the grade buckets. The cards stand in a function given to
 * QueryView, which supplies the record, so each card can take it as present and only has to cope
 * with fields that are absent.
 */
import { QueryView } from "@/ui/QueryView";
import { usePageQuery } from "@/ui/usePageQuery";
import { pumbilityExplainedQuery } from "../queries";
import { ToolPage } from "../ToolPage";
import { FormulaCard } from "./FormulaCard";
import { GradeBucketCard } from "./GradeBucketCard";
import { GradePointsCard } from "./GradePointsCard";
import { LevelWeightCard } from "./LevelWeightCard";
import { PlateBonusCard } from "./PlateBonusCard";
import { RulesCard } from "./RulesCard";

/** How the game rates a play. Every figure is the service's. */
export function PumbilityExplainedScreen() {
  const explanation = usePageQuery(pumbilityExplainedQuery);
  // Eyebrow and blurb belong to the frame outside QueryView, so they need nothing from the record.
  return (
    <ToolPage
      eyebrow="PUMBILITY EXPLAINED"
      blurb="Pumbility is what the game scores your play at. Every chart you clear is worth points, and your total is the sum of your best 50."
    >
      <QueryView query={explanation}>
        {(record) => (
          <>
            <FormulaCard record={record} />
            <RulesCard record={record} />
            <GradePointsCard record={record} />
            <PlateBonusCard record={record} />
            <LevelWeightCard record={record} />
            <GradeBucketCard record={record} />
          </>
        )}
      </QueryView>
    </ToolPage>
  );
}
