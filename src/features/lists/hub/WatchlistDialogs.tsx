import type { WatchlistSummary } from "@/api/records/watchlists";
import { NameDialog } from "@/kit/lists/NameDialog";
import { useCreateWatchlist, useRenameWatchlist } from "./queries";

const examples = "e.g. Rivals, UK Top 10";

type CreateProps = { onClose: () => void };
type RenameProps = CreateProps & { watchlist: WatchlistSummary };

export function CreateWatchlistDialog({ onClose }: CreateProps) {
  const { write, isPending, error } = useCreateWatchlist();
  return (
    <NameDialog
      title="New watchlist"
      placeholder={examples}
      confirmLabel="Create"
      busy={isPending}
      error={error}
      onSubmit={(name) => write(name, onClose)}
      onClose={onClose}
    />
  );
}

export function RenameWatchlistDialog({ watchlist, onClose }: RenameProps) {
  const { write, isPending, error } = useRenameWatchlist(watchlist);
  return (
    <NameDialog
      title="Rename watchlist"
      placeholder={examples}
      confirmLabel="Save"
      name={watchlist.name}
      busy={isPending}
      error={error}
      onSubmit={(name) => write(name, onClose)}
      onClose={onClose}
    />
  );
}
