/*
 * Shows one skill: a description, the filters and its charts grouped by mode and level. The slug
 * from the route and the filter state form the query, its answer is grouped for the list, and a
 * press on a chart opens its song page. Description and filters live in the list's header, so they
 * scroll along and stay mounted while the rows beneath them change. The last answer is remembered
 * apart from the query, which keeps title and description in place while another filter loads.
 */
import { useLocalSearchParams } from "expo-router";
import { useMemo, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { TaggedChart } from "@/api/records/skills";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen, useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { usePageQuery } from "@/ui/usePageQuery";
import { AboutCard } from "./AboutCard";
import { ChartGroupCard } from "./ChartGroupCard";
import { FilterCard } from "./FilterCard";
import { skillChartsQuery } from "./queries";
import { type ChartGroup, groupCharts, isRangeInvalid, openFilter } from "./skillCharts";

/**
 * Used in two places: above rows that are already there when a refresh fails, and in the empty
 * list when loading fails.
 */
const loadError = "Failed to load charts";

export function SkillDetailScreen() {
  // A route without a slug gives "", which keeps the query below from being sent.
  const { slug = "" } = useLocalSearchParams<{ slug?: string }>();
  // A link can change the skill on the same page, which then starts afresh.
  return <SkillPage key={slug} slug={slug} />;
}

/** What a skill is, and every chart that asks for it. */
function SkillPage({ slug }: { slug: string }) {
  const { user } = useAuth();
  const [filter, setFilter] = useState(openFilter);
  const [isAboutOpen, setAboutOpen] = useState(true);
  // A range such as 12 to 8 sends nothing. If the list is empty then, it says that no charts match
  // instead of showing the state of a query that never ran.
  const enabled = slug !== "" && !isRangeInvalid(filter);
  // The viewer's id is part of the query, so signing in or out asks again and brings the bests
  // that belong to that viewer.
  const charts = skillChartsQuery(slug, { ...filter, viewer: user?.id });
  const query = usePageQuery({ ...charts, enabled });
  // A refetch by hand would send even a disabled query.
  const refreshControl = useRefreshControl(enabled ? [query] : []);
  // Grouping depends on the sort as well as the data, as the charts are sorted again within their
  // groups. Memoising keeps the group objects the same between other renders, such as a toggle of
  // the description, so the memoised cards can skip theirs.
  const groups = useMemo(
    () => groupCharts(query.data?.charts ?? [], filter.sort),
    [query.data, filter.sort],
  );
  const { bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const marginBottom = useKeyboardHeight();
  // Without rows the page would be too short to stay scrolled, and the filters would jump away from the finger.
  const paddingBottom = groups.length ? keyboardScrollPadding(0, bottom, space.xl) : height;
  // Another filter asks anew, and only the list waits for it.
  const [known, setKnown] = useState(query.data);
  // Sets state while rendering, which React allows if a condition ends it: once known holds the
  // new data, the comparison fails and the loop stops. While the data is undefined the former
  // answer stays.
  if (query.data && query.data !== known) setKnown(query.data);
  const skill = known?.skill;
  return (
    <Screen title={skill?.name || slug} backTitle="Skills" scroll={false}>
      {/* One list in every state, or the level fields would lose the keyboard with each digit. */}
      <LongList
        data={groups}
        keyExtractor={keyOf}
        renderItem={renderGroup}
        gap="s"
        refreshControl={refreshControl}
        keyboardShouldPersistTaps="handled"
        style={{ marginBottom }}
        contentContainerStyle={{ ...styles.list, paddingBottom }}
        ListHeaderComponent={
          <View style={styles.head}>
            {skill && (
              <AboutCard
                skill={skill}
                total={known?.total ?? 0}
                open={isAboutOpen}
                onToggle={() => setAboutOpen(!isAboutOpen)}
              />
            )}
            <FilterCard filter={filter} onChange={setFilter} />
            {query.data && <RefreshFailure query={query} errorText={loadError} />}
            {!user && groups.length > 0 && (
              <Txt kind="small" color="textMuted">
                Sign in to see your best score on each chart.
              </Txt>
            )}
          </View>
        }
        ListEmptyComponent={
          enabled ? (
            <QueryView query={query} errorText={loadError} quietRefresh>
              {() => <NoCharts />}
            </QueryView>
          ) : (
            <NoCharts />
          )
        }
      />
    </Screen>
  );
}

const NoCharts = () => <EmptyState title="No charts match these filters." />;

/**
 * These functions stand outside the component so that their identity never changes. A new
 * onPressChart at each render would defeat the memo of the cards and tiles.
 */
const openChart = ({ chart_id }: TaggedChart) => openPath(links.song(chart_id));
/**
 * Mode and level joined, as in "Single|8", which is unique because groupCharts makes one group per
 * key.
 */
const keyOf = ({ key }: ChartGroup) => key;
const renderGroup = ({ item }: { item: ChartGroup }) => (
  <QuietBoundary>
    <ChartGroupCard group={item} onPressChart={openChart} />
  </QuietBoundary>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.l, paddingTop: space.m },
  head: { gap: space.m, paddingBottom: space.m },
});
