/*
 * Two dialogs that join NameDialog to the writes for watchlists, one to create and one to rename.
 * The creation or renaming is handed over whole as naming, so the dialog can run it and follow its
 * state.
 */
import type { WatchlistSummary } from "@/api/records/watchlists";
import { NameDialog } from "@/kit/lists/NameDialog";
import { useCreateWatchlist, useRenameWatchlist } from "./queries";

const examples = "e.g. Rivals, UK Top 10";

type CreateProps = { onClose: () => void };
type RenameProps = CreateProps & { watchlist: WatchlistSummary };

export function CreateWatchlistDialog({ onClose }: CreateProps) {
  const creation = useCreateWatchlist();
  return (
    <NameDialog
      title="New watchlist"
      placeholder={examples}
      confirmLabel="Create"
      naming={creation}
      onClose={onClose}
    />
  );
}

/**
 * The field gets the stored name and not the "Untitled watchlist" of the card, which would
 * otherwise be saved as a real name.
 */
export function RenameWatchlistDialog({ watchlist, onClose }: RenameProps) {
  const renaming = useRenameWatchlist(watchlist);
  return (
    <NameDialog
      title="Rename watchlist"
      placeholder={examples}
      confirmLabel="Save"
      name={watchlist.name}
      naming={renaming}
      onClose={onClose}
    />
  );
}
