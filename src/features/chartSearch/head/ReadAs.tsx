/*
 * Shows a search's translation in words: who read the question, the filter it became, and any
 * remarks of the service. The source picks the opening words and decides whether the retry advice
 * appears. The summary comes from the separate filter, not from the translation, so the two may
 * differ once the filter has been changed.
 */
import type { ChartSearchFilter, ChartSearchTranslation } from "@/api/records/chartSearch";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { summarise } from "../summary";

/**
 * Keyed by the translation's source. A source without an entry gets the plain keyword parser
 * wording, so a new kind of reader needs a line here to be named correctly.
 */
const readers: Readonly<Record<string, string>> = {
  model: "Read as",
  "heuristic-after-model-error": "Read as (keyword parser — the assistant did not answer)",
};

type ReadAsProps = { translation: ChartSearchTranslation; filter: ChartSearchFilter };

/** How a question was understood. It follows the filter as that is being corrected. */
export function ReadAs({ translation, filter }: ReadAsProps) {
  const { source = "", quota, unsupported } = translation;
  return (
    <Column gap="xs">
      <Txt kind="small" color="textMuted">
        {readers[source] ?? "Read as (keyword parser)"}{" "}
        <Txt kind="small" weight="700">
          {summarise(filter)}
        </Txt>
      </Txt>
      <Txt kind="caption" color="textDim">
        Adjust it below if that is not what you meant.
      </Txt>
      {quota?.note && (
        <Txt kind="caption" color="textDim">
          {quota.note}
        </Txt>
      )}
      {source === "heuristic-after-model-error" && (
        <Txt kind="small" color="danger">
          The assistant could not be reached, so this is a keyword reading of your question. Ask
          again — it usually works on a second try.
        </Txt>
      )}
      {unsupported && (
        <Txt kind="small" color="danger">
          {unsupported}
        </Txt>
      )}
    </Column>
  );
}
