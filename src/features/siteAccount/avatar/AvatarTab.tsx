/*
 * Lists the player's avatars in rows of three, with search, refresh and the change of avatar.
 * useSiteRecord supplies the record and runs both refresh and change; this component filters the
 * result, asks before a change and shows the notice. While a change runs, changing disables the
 * cells and adds a spinner below the list.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { refreshAll } from "@/api/cache";
import type { PiugameAvatar, PiugameAvatarState } from "@/api/records/siteAccount";
import { piugameAccountApi } from "@/api/registry";
import { gameIdsQuery } from "@/kit/scoreSite/gameIds";
import { readNumber } from "@/lib/numbers";
import { confirmAction } from "@/ui/dialogs";
import { LongList } from "@/ui/LongList";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { HeroCard } from "../HeroCard";
import { Loading } from "../Loading";
import { NoticeBanner } from "../NoticeBanner";
import { RecordView } from "../RecordView";
import { readAvatars } from "../records";
import { SyncedChip } from "../SyncedChip";
import { type SiteRecord, useSiteRecord } from "../siteRecord";
import { useListPadding } from "../useListPadding";
import { AvatarCell } from "./AvatarCell";
import { type AvatarRow, inThrees, matchAvatars } from "./avatars";

/**
 * Kept outside the component, so the hook gets the same object on every render. The record counts
 * as fresh for 600,000 ms, which is ten minutes.
 */
const record: SiteRecord<PiugameAvatarState> = {
  name: "avatars",
  staleTime: 600_000,
  read: piugameAccountApi.avatars,
  clean: readAvatars,
};

/**
 * Used for a failed first load as well as for a failed refresh above the list.
 */
const loadError = "Could not read your avatars.";

export function AvatarTab() {
  const client = useQueryClient();
  const site = useSiteRecord(record);
  const { query, notice, changing } = site;
  const [search, setSearch] = useState("");
  const padding = useListPadding();
  const avatars = query.data?.avatars;
  // Filtering comes before grouping, so matches close up without gaps. All 64 avatars would make
  // 22 rows, the last with one avatar.
  const rows = useMemo(() => inThrees(matchAvatars(avatars ?? [], search)), [avatars, search]);

  // Nothing is sent until the player confirms. The texts fall back to general words for an avatar
  // without a name.
  function use({ no, name }: PiugameAvatar) {
    confirmAction(
      `Use ${name || "this avatar"}?`,
      "This changes the avatar on your PIUGAME profile and in game.",
      () =>
        site.change({
          // AvatarCell enables its press only for avatars with a number, so the fallback merely
          // satisfies the type.
          send: () => piugameAccountApi.selectAvatar(no ?? ""),
          // Done means that the chosen number is marked as in use; a record without a list counts
          // as not done.
          isDone: ({ avatars: now = [] }) => now.some((each) => each.no === no && each.in_use),
          // Names what the record reports as active, not what was pressed.
          outcome: ({ active }) => `PIUGAME now shows ${active || "your new avatar"}.`,
          errorText: "PIUGAME did not change the avatar.",
          // The avatar is also shown with the player's game ids, so that query is invalidated too.
          // Its refetch is not awaited.
          onSuccess() {
            refreshAll(client);
            void client.invalidateQueries(gameIdsQuery);
          },
        }),
      { confirmLabel: "Use avatar" },
    );
  }

  // The list is built only from a record that RecordView hands over; extraData makes the rows
  // render again when changing flips, since the data itself stays the same.
  return (
    <RecordView query={query} errorText={loadError} loading="loading avatars">
      {({ active, total, synced_at }) => (
        <LongList
          data={rows}
          extraData={changing}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <Row gap="s" align="stretch">
              {[0, 1, 2].map((place) => {
                // Undefined past the end of a short last row: with one avatar, places 1 and 2
                // become vacant views.
                const avatar = item[place];
                return avatar ? (
                  <QuietBoundary key={place}>
                    <AvatarCell avatar={avatar} busy={changing} onUse={use} />
                  </QuietBoundary>
                ) : (
                  <View key={place} style={styles.vacant} />
                );
              })}
            </Row>
          )}
          gap="s"
          keyboardShouldPersistTaps="handled"
          {...padding}
          ListHeaderComponent={
            <View style={styles.head}>
              <RefreshFailure query={query} errorText={loadError} />
              <HeroCard
                eyebrow="AVATAR IN USE"
                active={active}
                line={`${readNumber(total)} avatars available`}
              />
              <SyncedChip at={synced_at} refreshing={site.refreshing} onRefresh={site.refresh} />
              <NoticeBanner notice={notice} onDismiss={site.dismiss} />
              <SearchField value={search} onChangeText={setSearch} placeholder="Search avatars" />
            </View>
          }
          ListEmptyComponent={
            search.trim() ? <EmptyState title={`No avatars match “${search.trim()}”.`} /> : null
          }
          ListFooterComponent={changing ? <Loading label="Telling PIUGAME…" /> : null}
        />
      )}
    </RecordView>
  );
}

// By position, since a record may lack its number.
const keyOf = (_: AvatarRow, row: number) => String(row);

/**
 * A vacant place has flex 1 like a cell, so a lone avatar keeps to a third of the row instead of
 * filling it.
 */
const styles = StyleSheet.create({
  head: { gap: space.m, paddingBottom: space.m },
  vacant: { flex: 1, borderWidth: 1, borderColor: "transparent", padding: space.s },
});
