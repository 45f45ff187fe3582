/*
 * Lays out the top of the search screen from one state object and passes the user's actions back
 * to search. What appears depends on two things: the phase, and whether an answer is held. The
 * reading and the scoreboard need only the answer, so they stay through a new search as long as
 * the state keeps it. The written answer and the empty result also need the phase to be
 * "answered".
 */
import { StyleSheet, View } from "react-native";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { emptyText } from "../answer";
import type { Options } from "../queries";
import { CompareScoreboard } from "../results/CompareScoreboard";
import type { Search, SearchState } from "../search";
import { AskBox } from "./AskBox";
import { Examples } from "./Examples";
import { ReadAs } from "./ReadAs";
import { Totals } from "./Totals";
import { WrittenAnswer } from "./WrittenAnswer";

type SearchHeadProps = {
  /**
   * Its functions are handed on detached, as in onAsk={search.submitQuestion}, so they must work
   * without being called on the object.
   */
  search: Search;
  state: SearchState;
  options: Options;
  viewerName?: string;
};

/** Everything above the results: the question, how it was read, and what was found. */
export function SearchHead({ search, state, options, viewerName }: SearchHeadProps) {
  // This filter is the one being edited and goes to ReadAs. The scoreboard takes answer.filter
  // instead, because its rows were found with that one.
  const { question, filter, phase, answer, rows } = state;
  const isBusy = phase === "asking" || phase === "searching";
  // Tests both, so that answer can be read without a further check wherever this holds.
  const isAnswered = phase === "answered" && !!answer;
  // The examples show whenever there is no answer and nothing is running, which includes a first
  // search that failed. Each QuietBoundary keeps an error in its part from taking the rest of the
  // head with it.
  return (
    <Column gap="m">
      <AskBox
        question={question}
        onChange={search.setQuestion}
        onAsk={search.submitQuestion}
        isAsking={phase === "asking"}
        isSearching={phase === "searching"}
      />
      {!options.hasModel && (
        <Txt kind="caption" color="textDim">
          Language model not configured — questions are read by a simpler parser, and the filters
          below always work.
        </Txt>
      )}
      <QuietBoundary>
        {answer?.translation && <ReadAs translation={answer.translation} filter={filter} />}
      </QuietBoundary>
      <QuietBoundary>
        {answer?.filter.subject === "compare" && rows.length > 0 && (
          <CompareScoreboard
            rows={rows}
            filter={answer.filter}
            viewerName={answer.meta.subject_username || viewerName}
            rivalName={answer.filter.compare?.username}
          />
        )}
      </QuietBoundary>
      <QuietBoundary>
        {isAnswered && answer.answer?.text && <WrittenAnswer answer={answer.answer} />}
      </QuietBoundary>
      {!answer && !isBusy && <Examples questions={options.examples} onAsk={search.askExample} />}
      <Totals state={state} onRetry={search.tryAgain} />
      {phase === "new" && (
        <View style={styles.start}>
          <EmptyState
            icon="magnifyingglass"
            title="Ask a question to start"
            body="Or build a search from the filters."
          />
        </View>
      )}
      {isAnswered && !rows.length && (
        <EmptyState icon="magnifyingglass" title="Nothing matched" body={emptyText(answer)} />
      )}
    </Column>
  );
}

// On narrow phones its last line would lie behind the button for the filters.
const styles = StyleSheet.create({ start: { marginVertical: -space.xl } });
