/*
 * Holds the search text and lets a debounced, cleaned copy of it decide the whole page: with a
 * term, a count line and the list of players found; without one, a fixed line and the feed of
 * days. PeopleCount and PeopleFound each call usePeople with that same term. The chosen metric is
 * kept here and not in the feed, so it outlives a search that takes the feed off the page.
 */
import { useState } from "react";
import { t } from "@/i18n/texts";
import { plural } from "@/lib/labels";
import { Screen } from "@/shell/Screen";
import { SearchField } from "@/ui/SearchField";
import { Txt } from "@/ui/Txt";
import { useDebounced } from "@/ui/useDebounced";
import { EverybodysDays } from "./feed/EverybodysDays";
import { PeopleFound } from "./PeopleFound";
import { usePeople } from "./queries";
import type { HighlightMetric } from "./rules";

/** Finds players by name; until one is looked for, shows what everybody has played. */
export function ExploreScreen() {
  const [typed, setTyped] = useState("");
  const term = useDebounced(typed, 220).trim().replace(/^@/, "");
  const [metric, setMetric] = useState<HighlightMetric>("score");
  return (
    <Screen
      scroll={false}
      head={
        <>
          <SearchField
            value={typed}
            onChangeText={setTyped}
            placeholder={t("explore.searchPlayers")}
            clearLabel={t("explore.clearSearch")}
          />
          {term ? <PeopleCount term={term} /> : <Line text="Everyone’s day, one card each" />}
        </>
      }
    >
      {term ? (
        <PeopleFound key={term} term={term} />
      ) : (
        <EverybodysDays metric={metric} onMetric={setMetric} />
      )}
    </Screen>
  );
}

/** Says nothing of a search that has failed: the page below does. */
function PeopleCount({ term }: { term: string }) {
  // A known total wins over a running fetch, so "Searching…" shows only while there is no data
  // yet.
  const { data, isFetching } = usePeople(term);
  return <Line text={data ? plural(data.total, "player") : isFetching ? "Searching…" : ""} />;
}

const Line = ({ text }: { text: string }) => (
  <Txt kind="eyebrow" color="textDim" aria-live="polite" style={{ textTransform: "uppercase" }}>
    {text}
  </Txt>
);
