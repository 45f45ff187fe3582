import type {
  ChartSearchAnswer,
  ChartSearchFilter,
  ChartSearchRow,
} from "@/api/records/chartSearch";
import { chartSearchApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { type Answer, readAnswer, withPage } from "./answer";
import { changeFilter, DEFAULT_FILTER } from "./filter";

export type SearchState = {
  question: string;
  /** As it is being edited. The answer has the one that was searched with. */
  filter: ChartSearchFilter;
  /** How the latest question or search stands. Only "answered" says that `answer` belongs to it. */
  phase: "new" | "asking" | "searching" | "answered" | "failed";
  answer?: Answer;
  /** Of all pages. */
  rows: readonly ChartSearchRow[];
  isLoadingMore: boolean;
  /** Of the latest question or search or, if that is answered, of its next page. */
  error: string;
};

const start: SearchState = {
  question: "",
  filter: DEFAULT_FILTER,
  phase: "new",
  rows: [],
  isLoadingMore: false,
  error: "",
};

/** For how long a page that has failed isn't asked for again, so that one long scroll doesn't repeat it. */
const restMs = 1_000;

/** One visit's search: what is asked, and what came back. */
export function createSearch() {
  const { get, set, watch } = createStore(start);
  const change = (part: Partial<SearchState>) => set((before) => ({ ...before, ...part }));
  /** The latest question or search. Answers to earlier ones are dropped. */
  let latest = {};
  let repeat = () => {};
  let asked = "";
  /** What has been changed in the filter since a question was asked. */
  let edits: Partial<ChartSearchFilter> = {};
  /** When a page brought nothing. The list reports its end again and again, which must not ask for it again. */
  let stalledAt = 0;

  const begin = () => {
    latest = {};
    stalledAt = 0;
    return latest;
  };

  async function request(
    phase: "asking" | "searching",
    send: () => Promise<ChartSearchAnswer>,
    failure: string,
  ) {
    const own = begin();
    repeat = () => void request(phase, send, failure);
    const { filter } = get();
    change({ phase, rows: [], isLoadingMore: false, error: "" });
    try {
      const answer = readAnswer(await send(), filter);
      if (own !== latest) return;
      change({ phase: "answered", answer, rows: answer.rows });
      if (phase === "asking") change({ filter: changeFilter(answer.filter, edits) });
    } catch (error) {
      if (own === latest) change({ phase: "failed", error: errorText(error, failure) });
    }
  }

  /** Each question counts against the day's, so two presses ask once. */
  function ask(question: string) {
    if (get().phase === "asking" && question === asked) return;
    asked = question;
    edits = {};
    const send = () => chartSearchApi.translate(question);
    void request("asking", send, "Could not read that question");
  }

  async function loadMore() {
    const { phase, answer, rows, isLoadingMore } = get();
    if (phase !== "answered" || !answer || isLoadingMore || !rows.length) return;
    if (answer.meta.has_more === false || stalledAt) return;
    const own = latest;
    change({ isLoadingMore: true, error: "" });
    try {
      const filter = { ...answer.filter, offset: rows.length };
      const page = readAnswer(await chartSearchApi.query(filter), filter);
      if (own !== latest) return;
      const joined = withPage(rows, page.rows);
      if (joined === rows) stalledAt = Date.now();
      const next = { ...answer, meta: page.meta };
      change({ answer: next, rows: joined, isLoadingMore: false });
    } catch (error) {
      if (own !== latest) return;
      stalledAt = Date.now();
      change({ isLoadingMore: false, error: errorText(error, "Could not load more") });
    }
  }

  return {
    get,
    watch,
    setQuestion: (question: string) => change({ question }),
    patchFilter(part: Partial<ChartSearchFilter>) {
      edits = { ...edits, ...part };
      change({ filter: changeFilter(get().filter, part) });
    },

    submitQuestion() {
      const question = get().question.trim();
      if (question) ask(question);
    },
    askExample(question: string) {
      change({ question });
      ask(question);
    },
    submitFilter() {
      const filter = { ...get().filter, offset: 0 };
      void request("searching", () => chartSearchApi.query(filter), "Search failed");
    },

    /** After a failure of the search or of its next page. */
    tryAgain() {
      if (get().phase === "failed") return repeat();
      stalledAt = 0;
      void loadMore();
    },

    loadMore: () => void loadMore(),
    /** Somebody scrolls by hand: a page that brought nothing gets another chance. */
    onScrollByHand() {
      if (!stalledAt || Date.now() - stalledAt < restMs) return;
      stalledAt = 0;
      void loadMore();
    },

    reset() {
      begin();
      const { question, filter } = get();
      set(() => ({ ...start, question, filter: { ...DEFAULT_FILTER, subject: filter.subject } }));
    },
  };
}

export type Search = ReturnType<typeof createSearch>;
