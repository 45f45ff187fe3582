import type {
  ChartSearchAnswer,
  ChartSearchFilter,
  ChartSearchRow,
} from "@/api/records/chartSearch";
import { chartSearchApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { createStore } from "@/lib/store";
import { type Answer, joinPages, readAnswer } from "./answer";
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
  /** When a page brought nothing. The list reports its end again and again, which must not ask for it again. */
  let stalledAt = 0;

  const begin = () => {
    latest = {};
    stalledAt = 0;
    return latest;
  };

  async function request(
    phase: "asking" | "searching",
    reply: Promise<ChartSearchAnswer>,
    failure: string,
  ) {
    const own = begin();
    const { filter } = get();
    change({ phase, rows: [], isLoadingMore: false, error: "" });
    try {
      const answer = readAnswer(await reply, filter);
      if (own !== latest) return;
      change({ phase: "answered", answer, rows: answer.rows });
      if (phase === "asking") change({ filter: answer.filter });
    } catch (error) {
      if (own === latest) change({ phase: "failed", error: errorText(error, failure) });
    }
  }

  const ask = (question: string) =>
    request("asking", chartSearchApi.translate(question), "Could not read that question");

  async function loadMore() {
    const { phase, answer, rows, isLoadingMore } = get();
    if (phase !== "answered" || !answer || isLoadingMore || !rows.length) return;
    if (answer.meta.has_more === false || stalledAt) return;
    const own = latest;
    change({ isLoadingMore: true });
    try {
      const filter = { ...answer.filter, offset: rows.length };
      const page = readAnswer(await chartSearchApi.query(filter), filter);
      if (own !== latest) return;
      const joined = joinPages(rows, page.rows);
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
    patchFilter: (part: Partial<ChartSearchFilter>) =>
      change({ filter: changeFilter(get().filter, part) }),

    submitQuestion() {
      const question = get().question.trim();
      if (question) void ask(question);
    },
    askExample(question: string) {
      change({ question });
      void ask(question);
    },
    submitFilter() {
      const filter = { ...get().filter, offset: 0 };
      void request("searching", chartSearchApi.query(filter), "Search failed");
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
