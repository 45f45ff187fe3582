/*
 * Shows the player's own lists, sorted as chosen, and below them the lists shared by others. The
 * own lists come in through the query of the screen, while the shared ones are fetched here. Only
 * the own lists go through QueryView, so they don't wait for the shared ones. The empty state
 * depends on both, and gives way when shared lists arrive.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { SongList } from "@/api/records/lists";
import { t } from "@/i18n/texts";
import { Chips } from "@/ui/Chips";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Rail } from "@/ui/Rail";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Settled } from "@/ui/Settled";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { sharedListsQuery } from "../shared/queries";
import { ListCard } from "./ListCard";
import { SharedListCard } from "./SharedListCard";
import { applySort, type ListSort, listSorts } from "./sorting";

type SongListsTabProps = {
  query: UseQueryResult<{ lists: SongList[] }>;
  /**
   * The choice belongs to the screen; this tab only shows it and reports a change.
   */
  sort: ListSort;
  onSort: (sort: ListSort) => void;
  onCreate: () => void;
};

/** The player's own lists of charts, and below them those that others have shared. */
export function SongListsTab({ query, sort, onSort, onCreate }: SongListsTabProps) {
  // While this is loading or after it has failed, data is undefined and the section is simply
  // absent. A player without own lists sees the empty state meanwhile.
  const shared = usePageQuery(sharedListsQuery);
  return (
    <QueryView query={query} errorText="Failed to load lists">
      {({ lists }) => (
        <>
          {lists.length > 1 && (
            <Rail>
              <Chips options={listSorts} value={sort} onChange={onSort} />
            </Rail>
          )}
          {lists.length > 0 && (
            <Column gap="m">
              <InTurn>
                {applySort(lists, sort).map((list) => (
                  <ListCard key={list.id} list={list} />
                ))}
              </InTurn>
            </Column>
          )}
          {!lists.length && !shared.data?.length && (
            <EmptyState
              icon="list.bullet"
              title={t("lists.noListsYet")}
              body="Curate charts you want to push to a target grade. Open a song and tap “Save to list” to start."
              actionIcon="plus"
              actionLabel={t("lists.createFirst")}
              onAction={onCreate}
            />
          )}
          {!!shared.data?.length && (
            // It may arrive where somebody is about to press "Create your first list".
            <Settled>
              <Section title={t("lists.sharedWithYou")} count={shared.data.length}>
                <InTurn>
                  {shared.data.map((summary) => (
                    <SharedListCard key={summary.id} summary={summary} />
                  ))}
                </InTurn>
              </Section>
            </Settled>
          )}
        </>
      )}
    </QueryView>
  );
}
