/*
 * Lists the songs that lack a length, with a search and pages, and saves the length typed for one
 * of them. The search term and the page together choose the query, and its answer also brings the
 * figures at the top. A row parses the text and calls save() with seconds; after a success its
 * draft is cleared and the cached queues are changed. One write state is shared by all rows, so
 * while a song is being saved the others can't be.
 */
import { keepPreviousData, useQueryClient } from "@tanstack/react-query";
import { useState } from "react";
import { changeCached } from "@/api/cache";
import { adminApi } from "@/api/registry";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { AdminFeedback } from "@/kit/admin/AdminFeedback";
import { AdminMetricStrip } from "@/kit/admin/AdminMetricStrip";
import { AdminPagination } from "@/kit/admin/AdminPagination";
import { takeOff } from "@/kit/admin/asShown";
import { RefreshButton } from "@/kit/admin/RefreshButton";
import { useAdminWrites } from "@/kit/admin/useAdminWrites";
import { usePagedSearch } from "@/kit/admin/usePagedSearch";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { minutesAndSeconds } from "@/lib/time/ages";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import {
  type DurationQueue,
  findUntimed,
  missingDurationsQuery,
  type UntimedSong,
  withoutSong,
} from "./queries";
import { SongDurationRow } from "./SongDurationRow";

/** The songs whose length is missing, and with it the timing of live sessions. */
export function SongDurationsAdminPanel() {
  const client = useQueryClient();
  // The hook holds both the term and the page, so a change of page has to go through onTurn
  // instead of a state of the panel's own.
  const { field, term, page, onTurn } = usePagedSearch(180);
  const query = usePageQuery({
    ...missingDurationsQuery(term, page),
    placeholderData: keepPreviousData,
  });
  const known = query.data;
  // The former songs remain as placeholder data while another term or page loads. They must
  // neither be offered for editing nor lead to the text for an empty queue, so the loading state
  // is shown in their place.
  const isTurning = query.isPlaceholderData;
  const { busy, run, banner } = useAdminWrites("song-durations");
  // Tells which row the shared "busy" belongs to. It isn't reset after a write and therefore is
  // only read together with "busy".
  const [savedId, setSavedId] = useState("");
  const lastPage = known?.totalPages;
  // Saving the last song of the last page, or a queue that shrank elsewhere, can leave the page
  // beyond the end. With page 3 open and two pages left, this turns to page 2. Nothing happens
  // while the number of pages is unknown or 0, as there would be no page to turn to.
  if (lastPage && page > lastPage) onTurn(lastPage);

  // The seconds come from the row already parsed and above nothing, so they aren't checked again
  // here.
  const save = (song: UntimedSong, seconds: number, onSaved: () => void) => {
    const { id } = song;
    // The title goes into the messages for success and failure, because the banner stands above
    // the list, away from the row it speaks of.
    const title = song.title || "Unknown song";
    // Set before the write starts, so that this row shows as busy and not as one of the disabled
    // ones.
    setSavedId(id);
    run({
      ...takeOff(song, {
        // Reading and sending are handed over together, so that the state of the song can be
        // looked up apart from the answer to the request. The id goes out as the key of the whole
        // song, not of a single chart.
        read: () => findUntimed(song),
        send: () =>
          adminApi.songs.updateDuration({ song_group_key: id, duration_seconds: seconds }),
      }),
      done: `Saved ${minutesAndSeconds(seconds)} for ${title}.`,
      failed: `Could not save ${title}.`,
      // Runs only after a success, so a failed save leaves both the typed length and the queue as
      // they are.
      onSuccess() {
        onSaved();
        // The key names neither term nor page, since the same song can be cached under several
        // searches. Changing those entries directly takes effect without waiting for the service.
        changeCached(client, { queryKey: ["missing-song-durations"] }, (queue: DurationQueue) =>
          withoutSong(queue, id),
        );
      },
    });
  };
  return (
    <>
      <Card
        title="Song durations"
        description="Complete the missing lengths used to time live-session queues. One duration applies to every chart for a song."
      >
        <AdminMetricStrip
          metrics={[
            { label: "Songs", value: fmtNum(known?.songCount) },
            { label: "Complete", value: fmtNum(known?.complete) },
            { label: "Missing", value: fmtNum(known?.missing) },
          ]}
        />
        <SearchField {...field} accessibilityLabel="Search" placeholder="Song or artist" />
        <AdminFeedback {...banner} />
      </Card>
      <Card
        title="Missing duration queue"
        description={
          // A search that finds none says nothing about the others.
          known && (known.total || !known.missing)
            ? plural(known.total, "song needs a duration", "songs need a duration")
            : undefined
        }
        right={<RefreshButton query={query} />}
      >
        <QueryView
          query={query}
          errorText="Could not load missing song durations."
          isEmpty={({ songs }) => !songs.length && !isTurning}
          empty={
            <AdminEmpty>
              {term
                ? `No song without a duration matches “${term}”.`
                : "No songs are missing a duration."}
            </AdminEmpty>
          }
        >
          {({ songs }) =>
            isTurning ? (
              <LoadingState />
            ) : (
              <Column>
                {songs.map((song) => (
                  <QuietBoundary key={song.id}>
                    <SongDurationRow
                      song={song}
                      busy={busy && savedId === song.id}
                      disabled={busy && savedId !== song.id}
                      onSave={(seconds, onSaved) => save(song, seconds, onSaved)}
                    />
                  </QuietBoundary>
                ))}
              </Column>
            )
          }
        </QueryView>
        <AdminPagination
          page={page}
          // Also from a page that couldn't be loaded there is a way back.
          totalPages={known?.totalPages ?? page}
          disabled={isTurning}
          onChange={onTurn}
        />
      </Card>
    </>
  );
}
