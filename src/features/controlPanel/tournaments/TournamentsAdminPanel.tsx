/*
 * Lists either the active or the archived tournaments, with the actions that move one off the
 * list. The `archived` flag picks the query, the words and the buttons. Each action goes through
 * `settle`, which runs the write and, once it succeeds, takes the tournament out of the cached
 * list that the view draws from. One `busy` flag from useAdminWrites governs the buttons of every
 * row.
 */
import { useQueryClient } from "@tanstack/react-query";
import { Fragment } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { Tournament } from "@/api/records/tournaments";
import { tournamentsApi } from "@/api/registry";
import { AdminDataRow } from "@/kit/admin/AdminDataRow";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { takeOff } from "@/kit/admin/asShown";
import { confirmAdmin } from "@/kit/admin/confirmAdmin";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Settled } from "@/ui/Settled";
import { usePageQuery } from "@/ui/usePageQuery";
import { fetchTournaments, tournamentsQuery } from "./queries";

const active = {
  title: "Active tournaments",
  description: "Open an event to manage its bracket, roster, phases, and results.",
  empty: "No active tournaments.",
};
const past = {
  title: "Archived tournaments",
  description: "Restore previous events or permanently remove their history.",
  empty: "No archived tournaments.",
};

/** Puts tournaments away, and brings them back or deletes them. They are run on their own pages. */
export function TournamentsAdminPanel({ archived }: { archived: boolean }) {
  const client = useQueryClient();
  // The same query object feeds the view and, in onSuccess, names the cached list to change; the
  // two must stay the same, or a finished row would remain on screen.
  const list = tournamentsQuery(archived);
  const query = usePageQuery(list);
  // Active and archived lists write under different names, matching the two forms of this panel.
  const { busy, run, banner } = useAdminWrites(archived ? "archived-tournaments" : "tournaments");
  const { title, description, empty } = archived ? past : active;

  // A plain function called for each row, not a component, so it must not use hooks; the key sits
  // on the Fragment around the call.
  const drawRow = (tournament: Tournament) => {
    const { id, location, date, phase } = tournament;
    const name = tournament.name || "Untitled tournament";
    /** Each of the three deeds takes the tournament off this list. */
    const settle = (send: (id: Id) => Promise<unknown>) =>
      run({
        ...takeOff(tournament, { read: () => fetchTournaments(archived), send }),
        failed: "Tournament update failed.",
        // Removes only this id and keeps the rest in order. It runs on success alone, so a failed
        // write leaves the cached list unchanged.
        onSuccess: () =>
          changeCached(client, list, (all: Tournament[]) =>
            all.filter((each) => !isSameId(each.id, id)),
          ),
      });
    // Every row has the same short labels, so the spoken label adds the name: "Archive Untitled
    // tournament" for one without a name.
    const button = (label: string) => ({
      small: true,
      label,
      accessibilityLabel: `${label} ${name}`,
      disabled: busy,
    });
    // Only deletion asks first, as it cannot be undone. Nothing is sent until confirmAdmin has
    // resolved to a true answer.
    const remove = async () => {
      const question = `Permanently delete “${name}”? This cannot be undone.`;
      if (await confirmAdmin("Delete tournament", question)) settle(tournamentsApi.delete);
    };
    // Only an active row opens its tournament; an archived one has no onPress. Restore is the
    // archive call with false as its second argument, while Archive hands over the call itself. A
    // missing phase reads "setup", and underscores become spaces.
    return (
      <AdminDataRow
        title={name}
        detail={[location, date].filter(Boolean).join(" • ") || "No location or date set"}
        meta={`Phase: ${(phase || "setup").replaceAll("_", " ")}`}
        onPress={archived ? undefined : () => openPath(links.tournament(id))}
        stackActions={archived}
        actions={
          archived ? (
            <>
              <Button
                {...button("Restore")}
                variant="secondary"
                onPress={() => settle((each) => tournamentsApi.archive(each, false))}
              />
              <Button {...button("Delete")} variant="danger" icon="trash" onPress={remove} />
            </>
          ) : (
            <Button
              {...button("Archive")}
              variant="secondary"
              onPress={() => settle(tournamentsApi.archive)}
            />
          )
        }
      />
    );
  };

  // The feedback stands outside QueryView, so the outcome of a write does not depend on the list
  // being loaded or having rows.
  return (
    <Card title={title} description={description} right={<RefreshButton query={query} />}>
      <AdminFeedback {...banner} />
      <QueryView
        query={query}
        errorText="Could not load the tournaments."
        empty={<AdminEmpty>{empty}</AdminEmpty>}
      >
        {(tournaments) => (
          <Settled ids={tournaments.map(({ id }) => id)}>
            <InTurn>
              {tournaments.map((each) => (
                <Fragment key={each.id}>{drawRow(each)}</Fragment>
              ))}
            </InTurn>
          </Settled>
        )}
      </QueryView>
    </Card>
  );
}
