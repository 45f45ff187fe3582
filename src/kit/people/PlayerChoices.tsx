/*
 * Shows the players of a query who can still be chosen, each drawn by the caller's `children`.
 * Whether the list is empty is judged after the filter, so `nobody` also appears when everyone
 * found is taken.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import type { ReactNode } from "react";
import type { Id } from "@/api/address";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Settled } from "@/ui/Settled";
import { Txt } from "@/ui/Txt";
import { othersAmong } from "./othersAmong";
import type { Person } from "./userSearch";

export type PlayerChoicesProps = {
  query: UseQueryResult<Person[]>;
  /** Who can't be chosen, as the viewer or whoever has been chosen before. */
  taken?: readonly (Id | null | undefined)[];
  /** How many are shown. */
  most?: number;
  nobody: string;
  loading?: ReactNode;
  errorText?: string;
  children: (player: Person & { id: Id }) => ReactNode;
};

const idOf = ({ id }: Person) => id;

/** Those of a list of players who can be chosen. */
export function PlayerChoices(props: PlayerChoicesProps) {
  const { query, taken = [], most, nobody, loading, children } = props;
  const { errorText = "Could not load players." } = props;
  // Filtering before the cut keeps taken players from using up places: of ids 1, 2 and 3 with 1
  // taken and `most` at 2, both 2 and 3 are shown. Without `most` the slice keeps all.
  const choices = othersAmong(query.data ?? [], taken).slice(0, most);
  return (
    <Settled gap="s" ids={choices.map(idOf)}>
      <QueryView
        query={query}
        errorText={errorText}
        plainError
        loading={loading}
        isEmpty={() => choices.length === 0}
        empty={
          <Txt kind="small" color="textMuted">
            {nobody}
          </Txt>
        }
      >
        {() =>
          choices.map((player) => <QuietBoundary key={player.id}>{children(player)}</QuietBoundary>)
        }
      </QueryView>
    </Settled>
  );
}
