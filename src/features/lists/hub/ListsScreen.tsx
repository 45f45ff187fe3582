/*
 * Puts the song lists and the watchlists under two tabs and holds the state they need: the open
 * tab, the sort order and whether the create dialog is open. Both tabs get their query from here,
 * so the screen can refresh the one in view. The plus button and the tabs' empty states call the
 * same create function, and the open tab decides which dialog that brings up.
 */
import { useState } from "react";
import { userListsQuery } from "@/kit/lists/queries";
import { Screen } from "@/shell/Screen";
import { IconButton } from "@/ui/IconButton";
import { Segments } from "@/ui/Segments";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { CreateListDialog } from "./CreateListDialog";
import { watchlistsQuery } from "./queries";
import { SongListsTab } from "./SongListsTab";
import type { ListSort } from "./sorting";
import { CreateWatchlistDialog } from "./WatchlistDialogs";
import { WatchlistsTab } from "./WatchlistsTab";

const tabs = [
  { value: "songs", label: "Song lists" },
  { value: "players", label: "Watchlists" },
] as const;

type Tab = (typeof tabs)[number]["value"];

/** The player's lists of charts and of other players. */
export function ListsScreen() {
  const { theme } = useTheme();
  const [tab, setTab] = useState<Tab>("songs");
  // Kept here and not in SongListsTab, which is unmounted while the watchlists are shown and would
  // lose the choice.
  const [sort, setSort] = useState<ListSort>("recent");
  const [isCreating, setCreating] = useState(false);
  const lists = usePageQuery(userListsQuery());
  // The watchlists aren't asked for until their tab is opened, whereas the song lists load at
  // once.
  const watchlists = usePageQuery({ ...watchlistsQuery, enabled: tab === "players" });
  const showsSongs = tab === "songs";
  const create = () => setCreating(true);
  // This closes whichever create dialog is open, not a certain one. A write that ends after its
  // dialog was dismissed must therefore not call it, or it would shut the next dialog while
  // somebody types in it.
  const close = () => setCreating(false);
  return (
    <Screen
      rightExtra={
        <IconButton
          icon="plus"
          label="New list"
          size={20}
          box={32}
          color="textOnAccent"
          style={{ backgroundColor: theme.accent }}
          onPress={create}
        />
      }
      head={<Segments look="underline" options={tabs} value={tab} onChange={setTab} />}
      isHeadLined
      refresh={[showsSongs ? lists : watchlists]}
    >
      {showsSongs ? (
        <SongListsTab query={lists} sort={sort} onSort={setSort} onCreate={create} />
      ) : (
        <WatchlistsTab query={watchlists} onCreate={create} />
      )}
      {isCreating &&
        (showsSongs ? (
          <CreateListDialog onClose={close} />
        ) : (
          <CreateWatchlistDialog onClose={close} />
        ))}
    </Screen>
  );
}
