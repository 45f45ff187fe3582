/*
 * Shows the player's PIUGAME titles as one long list, under a header with the title in use, the
 * counts, a search field and a filter, and lets them put another title in use. The record's titles
 * pass through matchTitles and then inFamilies, which gives a flat list of heading strings and
 * title objects. A press on a row leads through a confirmation to site.change, whose answer
 * replaces the record. While that runs, changing and subject tell the rows which of them is
 * concerned.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { refreshAll } from "@/api/cache";
import type { PiugameTitle, PiugameTitleState } from "@/api/records/siteAccount";
import { piugameAccountApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { useAuth } from "@/shell/session";
import { confirmAction } from "@/ui/dialogs";
import { LongList } from "@/ui/LongList";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { SearchField } from "@/ui/SearchField";
import { Segments } from "@/ui/Segments";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { HeroCard } from "../HeroCard";
import { NoticeBanner } from "../NoticeBanner";
import { RecordView } from "../RecordView";
import { readTitles } from "../records";
import { SyncedChip } from "../SyncedChip";
import { type SiteRecord, useSiteRecord } from "../siteRecord";
import { useListPadding } from "../useListPadding";
import { ClosestTitles } from "./ClosestTitles";
import { TitleRow } from "./TitleRow";
import { inFamilies, matchTitles, type TitleFilter, type TitleRowItem } from "./titles";

/**
 * The query counts the titles as fresh for 300,000 ms, which is five minutes.
 */
const record: SiteRecord<PiugameTitleState> = {
  name: "titles",
  staleTime: 300_000,
  read: piugameAccountApi.titles,
  clean: readTitles,
};

const loadError = "Could not read your titles.";

export function TitlesTab() {
  const client = useQueryClient();
  const { refreshUser } = useAuth();
  const site = useSiteRecord(record);
  const { query, notice, changing, subject } = site;
  const [filter, setFilter] = useState<TitleFilter>("all");
  const [search, setSearch] = useState("");
  const padding = useListPadding();
  // Left undefined until there is data. A default of [] here would be a new array on each render
  // and make the memo below compute its rows anew every time.
  const titles = query.data?.titles;
  // Filtering comes before grouping, so a family without a match has no heading either. A notice
  // or a running change leaves the rows as they are.
  const rows = useMemo(
    () => inFamilies(matchTitles(titles ?? [], filter, search)),
    [titles, filter, search],
  );

  // The number serves twice: it goes into the request, and as the change's subject it lets the
  // list find the row that was pressed.
  function use({ no, name }: PiugameTitle) {
    confirmAction(
      `Use "${name || "this title"}"?`,
      "This changes the title shown on your PIUGAME profile and in game.",
      () =>
        site.change({
          subject: no,
          send: () => piugameAccountApi.selectTitle(no ?? ""),
          // After a lost answer, the change counts as done if the record read anew has this very
          // title in use. Without a list of titles it counts as not done.
          isDone: ({ titles: now = [] }) => now.some((each) => each.no === no && each.in_use),
          outcome: ({ active }) => `PIUGAME now shows ${active || "your new title"}.`,
          errorText: "PIUGAME did not change the title.",
          // Runs on success only, when the new record is already in the cache.
          onSuccess() {
            refreshAll(client);
            // The menu shows the title, too.
            void refreshUser();
          },
        }),
      { confirmLabel: "Use title" },
    );
  }

  return (
    <RecordView query={query} errorText={loadError} loading="reading your titles">
      {({ active, owned_count, total, synced_at }) => {
        // Both counts come from the record and not from the rows, so a search doesn't alter them.
        // The locked ones are the difference: 120 owned of 500 give "Locked 380".
        const [owned, all] = [readNumber(owned_count), readNumber(total)];
        // The data stays the same array when a change starts or ends, so extraData is what tells
        // the list to draw its rows again. For isNext, changing must be tested as well: at rest
        // subject is undefined, which would equal the number of a title that has none.
        return (
          <LongList
            data={rows}
            extraData={[changing, subject]}
            keyExtractor={keyOf}
            getItemType={kindOf}
            renderItem={({ item }) =>
              typeof item === "string" ? (
                <Txt kind="eyebrow" color="accent" role="heading" style={styles.heading}>
                  {item.toUpperCase()}
                </Txt>
              ) : (
                <QuietBoundary>
                  <TitleRow
                    title={item}
                    busy={changing}
                    isNext={changing && item.no === subject}
                    onUse={use}
                  />
                </QuietBoundary>
              )
            }
            gap="s"
            keyboardShouldPersistTaps="handled"
            {...padding}
            ListHeaderComponent={
              <View style={styles.head}>
                <RefreshFailure query={query} errorText={loadError} />
                <HeroCard
                  eyebrow="TITLE IN USE"
                  active={active}
                  line={`${owned} of ${all} titles earned`}
                />
                <SyncedChip at={synced_at} refreshing={site.refreshing} onRefresh={site.refresh} />
                <ClosestTitles titles={titles ?? []} />
                <NoticeBanner notice={notice} onDismiss={site.dismiss} />
                <SearchField
                  value={search}
                  onChangeText={setSearch}
                  placeholder="Search titles or requirements"
                />
                <Segments
                  look="accent"
                  options={[
                    { value: "all", label: `All ${all}` },
                    { value: "owned", label: `Earned ${owned}` },
                    { value: "locked", label: `Locked ${all - owned}` },
                  ]}
                  value={filter}
                  onChange={setFilter}
                />
              </View>
            }
            ListEmptyComponent={<EmptyState title="No titles match." />}
          />
        );
      }}
    </RecordView>
  );
}

/**
 * Headings are strings and titles are objects, so typeof tells them apart, here and in renderItem.
 */
const kindOf = (row: TitleRowItem) => (typeof row === "string" ? "heading" : "title");
// By position, since a record may lack its number.
const keyOf = (_: TitleRowItem, index: number) => String(index);

const styles = StyleSheet.create({
  head: { gap: space.m, paddingBottom: space.s },
  heading: { paddingTop: space.m },
});
