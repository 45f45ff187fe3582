/*
 * Shows one watchlist as a card with its figures and the first few names, and offers to rename or
 * delete it. The figures come from counts in the summary, while the best rank and the names are
 * read from the players sent along with it. Those may be missing, and the card then does without
 * them.
 */
import { useState } from "react";
import type { WatchlistSummary } from "@/api/records/watchlists";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { confirmAction } from "@/ui/dialogs";
import { Txt } from "@/ui/Txt";
import { Figure, HubCard } from "./HubCard";
import { useDeleteWatchlist } from "./queries";
import { RenameWatchlistDialog } from "./WatchlistDialogs";

type WatchlistProps = { watchlist: WatchlistSummary };

export function WatchlistCard({ watchlist }: WatchlistProps) {
  const { id, playerCount } = watchlist;
  const name = watchlist.name || "Untitled watchlist";
  // The summary can come without players; an empty array then leaves out the line of names.
  const players = watchlist.players ?? [];
  const [isRenaming, setRenaming] = useState(false);
  const deletion = useDeleteWatchlist(watchlist);
  // As with song lists, the write starts only from the confirmation. The text says that the
  // players themselves stay, since only their place on this watchlist goes.
  const askToDelete = () =>
    confirmAction(
      "Delete watchlist?",
      `“${name}” and the ${plural(playerCount, "player")} on it will be removed. The players themselves are unaffected.`,
      () => deletion.write(),
      { confirmLabel: "Delete", destructive: true },
    );
  return (
    <>
      <HubCard
        name={name}
        path={links.watchlist(id)}
        buttons={[
          {
            icon: "square.and.pencil",
            label: `Rename watchlist ${name}`,
            onPress: () => setRenaming(true),
          },
          {
            icon: "trash",
            label: `Delete watchlist ${name}`,
            color: "danger",
            busy: deletion.isPending,
            onPress: askToDelete,
          },
        ]}
      >
        <Figures watchlist={watchlist} />
        {players.length > 0 && (
          <Txt kind="small" color="textDim" numberOfLines={1}>
            {players
              .slice(0, 3)
              .map(({ player_name }) => player_name)
              .join(", ")}
          </Txt>
        )}
      </HubCard>
      {isRenaming && (
        <RenameWatchlistDialog watchlist={watchlist} onClose={() => setRenaming(false)} />
      )}
    </>
  );
}

/**
 * Builds one line from up to three parts. With 5 players, 3 of them ranked and the first rank at
 * 12, it reads "5 players · best #12 · 2 unranked".
 */
function Figures({ watchlist }: WatchlistProps) {
  // The defaults keep the subtraction below from giving NaN. If only rankedCount is missing, all
  // players count as unranked.
  const { playerCount = 0, rankedCount = 0, players } = watchlist;
  // The service sends the best ones first.
  const best = players?.find(({ standings }) => standings?.overall?.rank)?.standings?.overall;
  // The best rank is the first one found, not the lowest, so it relies on the order in which the
  // players are sent. Players without a rank are passed over.
  const unranked = playerCount - rankedCount;
  return (
    <Txt kind="small" color="textMuted" tabular>
      {playerCount ? (
        <>
          <Figure>{playerCount}</Figure>
          {playerCount === 1 ? " player" : " players"}
        </>
      ) : (
        "No players yet"
      )}
      {best && (
        <>
          {" · best "}
          <Figure>#{best.rank}</Figure>
        </>
      )}
      {unranked > 0 && ` · ${unranked} unranked`}
    </Txt>
  );
}
