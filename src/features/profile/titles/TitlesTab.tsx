/*
 * Loads a player's titles and shows them one ladder at a time. The loaded data goes to `Ladders`,
 * which keeps the chosen key as its state and hands that ladder to the summary above and the rows
 * below. The link to the score site stands outside `QueryView`, so on one's own profile it is
 * there whatever state the query is in.
 */
import { useState } from "react";
import type { LadderKey, PlayerTitles } from "@/api/records/titles";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Section } from "@/ui/Section";
import { Segments } from "@/ui/Segments";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { hardestFirst } from "./ladder";
import { titlesQuery } from "./queries";
import { SiteTitlesLink } from "./SiteTitlesLink";
import { TitleRow } from "./TitleRow";
import { TitleSummary } from "./TitleSummary";

/** Which titles the player has earned with their rating, and how far the next one is. */
export function TitlesTab({ player, isOwn }: ProfilePage) {
  const titles = usePageQuery(titlesQuery(player.id));
  return (
    <>
      {isOwn && <SiteTitlesLink />}
      <QueryView query={titles} errorText="Failed to load">
        {(data) => (data ? <Ladders data={data} /> : <EmptyCard text="No titles data" />)}
      </QueryView>
    </>
  );
}

/**
 * The values are used to index the data as well as to set the key, so they have to stay keys of
 * PlayerTitles.
 */
const options = [
  { value: "total", label: "TOTAL" },
  { value: "single", label: "SINGLES" },
  { value: "double", label: "DOUBLES" },
] as const;

/**
 * The switch depends on whether some ladder has data, not on the chosen one. With `total` filled
 * and `double` missing, DOUBLES shows the empty card but keeps the way back. With all three
 * missing, only the empty card is left.
 */
function Ladders({ data }: { data: PlayerTitles }) {
  const [key, setKey] = useState<LadderKey>("total");
  const ladder = data[key];
  return (
    <>
      {ladder && <TitleSummary titles={data} ladder={ladder} ladderKey={key} />}
      {options.some(({ value }) => data[value]) && (
        <Segments look="accent" options={options} value={key} onChange={setKey} />
      )}
      {ladder ? (
        <Section title="ALL TITLES">
          <Card padded={false}>
            {hardestFirst(ladder.titles ?? []).map((title) => (
              <QuietBoundary key={String(title.id)}>
                <TitleRow title={title} pumbility={ladder.pumbility} />
              </QuietBoundary>
            ))}
          </Card>
        </Section>
      ) : (
        <EmptyCard text="No title data — sync with PIUGame first." />
      )}
    </>
  );
}
