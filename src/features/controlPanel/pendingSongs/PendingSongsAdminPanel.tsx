/*
 * Lists the songs that wait for charts and tells each row how its own changes are going. The rows
 * hand their changes to one write function from useChangeSong, and useSongChanges gives back the
 * state of those writes, from which a row gets the ones with its song id. A chart that could not
 * be added returns to the draft that SongRow emptied on sending.
 */
import { isSameId } from "@/api/address";
import { changeDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Settled } from "@/ui/Settled";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { usePageQuery } from "@/ui/usePageQuery";
import { newCharts } from "./newCharts";
import { pendingSongsQuery, useChangeSong, useSongChanges } from "./queries";
import { SongRow } from "./SongRow";

/** Songs that wait for their first charts: plays of them can't be matched before. */
export function PendingSongsAdminPanel() {
  const { user } = useAuth();
  const query = usePageQuery(pendingSongsQuery);
  // Runs when a change has failed. Only an added chart has a draft to restore: a failed Double 14
  // becomes mode "Double" and level "14" again, the level as text because the field holds text.
  const { write } = useChangeSong((change) => {
    if (!("add" in change)) return;
    const { mode, level } = change.add;
    // What has been typed since stays.
    changeDraft(newCharts, [user?.id, change.song], (now) =>
      now.level ? now : { mode, level: String(level) },
    );
  });
  const changes = useSongChanges();
  // The writes come oldest first, so the last entry is the newest change of any song.
  const last = changes.at(-1);
  // While the list hasn't loaded this is undefined and no error is shown here. For an empty list
  // it is true, which is right, since there is no row left to show the error.
  const isHidden = query.data?.songs.every(({ id }) => !isSameId(id, last?.song));
  return (
    <>
      <Txt kind="small" color="textMuted">
        Songs on PIUGAME with no charts in our catalog yet. Add each difficulty below — sync matches
        a play on the song title plus mode and level, so a chart only counts once it exists here.
      </Txt>
      {/* A colleague has hidden the song below which it would stand. */}
      {last?.error && isHidden && <ErrorLine error={last.error} fallback="That did not work." />}
      <QueryView
        query={query}
        errorText="Could not load pending songs."
        isEmpty={({ songs }) => !songs.length}
        empty={
          <Card>
            <Txt color="textMuted">Nothing waiting for charts.</Txt>
          </Card>
        }
      >
        {({ songs, ranges, modes }) => (
          <Settled gap="l" ids={songs.map(({ id }) => id)}>
            <InTurn first={6}>
              {songs.map((song) => {
                // One pending change is enough to block the row, but only the newest one gives the
                // error, so a failure disappears as soon as the next change of that song is under
                // way.
                const own = changes.filter((change) => isSameId(change.song, song.id));
                return (
                  <SongRow
                    key={song.id}
                    song={song}
                    ranges={ranges}
                    modes={modes}
                    busy={own.some(({ isPending }) => isPending)}
                    error={own.at(-1)?.error}
                    onChange={write}
                  />
                );
              })}
            </InTurn>
          </Settled>
        )}
      </QueryView>
    </>
  );
}
