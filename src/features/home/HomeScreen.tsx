/*
 * Puts the home page together and decides when its blocks may appear. The dashboard and the recent
 * activity are queried here, because their state also drives the spinner, the error and the pull
 * to refresh, and their data goes down as props. The other blocks take no data from here. Banner,
 * email card, carousel and tiles are drawn at once, while the rest waits for hasLoaded.
 */
import { useState } from "react";
import { View } from "react-native";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { UpdateBanner } from "@/shell/updates/UpdateBanner";
import { UpdateSheet } from "@/shell/updates/UpdateSheet";
import { useAutoUpdate } from "@/shell/updates/useAutoUpdate";
import { InTurn } from "@/ui/InTurn";
import { useLoadError, useRetry } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { ExplainedError, LoadingState } from "@/ui/states";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { RecentActivity } from "./activity/RecentActivity";
import { WeeklyChallengesSummary } from "./challenges/WeeklyChallengesSummary";
import { Battles } from "./contests/Battles";
import { Tournaments } from "./contests/Tournaments";
import { EmailNudge } from "./EmailNudge";
import { UpcomingEventsStrip } from "./events/UpcomingEventsStrip";
import { HeroCarousel } from "./hero/HeroCarousel";
import { DailyHighlights } from "./highlights/DailyHighlights";
import { LiveNowStrip } from "./liveNow/LiveNowStrip";
import { NoticeBoard } from "./notices/NoticeBoard";
import { dashboardQuery, recentActivityQuery } from "./queries";
import { SongOfWeekStrip } from "./songOfWeek/SongOfWeekStrip";
import { LatestSongRelease } from "./songs/LatestSongRelease";
import { MostPlayedSongs } from "./songs/MostPlayedSongs";
import { QuickNavigation } from "./tiles/QuickNavigation";
import { useFirstLoads } from "./useFirstLoads";
import { B1gOneSummary } from "./voz/B1gOneSummary";

/** What happens in the community, at one glance. */
export function HomeScreen() {
  // There may be no user; both queries are then made with an undefined id.
  const { user } = useAuth();
  const dashboard = useDailyQuery(dashboardQuery(user?.id));
  const activity = useDailyQuery(recentActivityQuery(user?.id));
  // Until the dashboard has answered both lists are empty, for which Battles and Tournaments draw
  // nothing.
  const { duels = [], tournaments = [] } = dashboard.data ?? {};
  const error = useLoadError(dashboard);
  // One half of the condition below; the other is that there is something to show. Activity alone
  // will do while the dashboard is still out, but a failed activity request doesn't count: that
  // error is shown within its own block.
  const isOver = useFirstLoads(!!dashboard.data);
  // On a slow connection the patience ends before anything is there.
  const hasLoaded = isOver && (!!dashboard.data || !!activity.data || !!error);
  // Built from the dashboard alone, as is the error above the blocks. The tests expect one press
  // to bring back the other blocks that failed as well.
  const retry = useRetry(dashboard);
  // A slow first load shows in the pinned spinner: one among the blocks would move them when it goes.
  const refresh = [dashboard, activity].map(({ refetch, isFetching }) => ({
    refetch,
    isRefetching: isFetching && hasLoaded,
  }));
  // The error and the blocks can stand together, since an error also lets hasLoaded become true.
  // The wrapping View is hidden rather than left out, so InTurn stays mounted through the change
  // and learns of it by its ready prop.
  return (
    <Screen top="scrolls" refresh={refresh}>
      <QuietBoundary>
        <AppUpdate />
      </QuietBoundary>
      <QuietBoundary>
        <EmailNudge />
      </QuietBoundary>
      <QuietBoundary>
        <HeroCarousel />
      </QuietBoundary>
      <QuickNavigation />
      {!hasLoaded && <LoadingState />}
      {error && <ExplainedError error={error} onRetry={retry} busy={dashboard.isFetching} />}
      {/* Drawn together, since each one would push down those below it. */}
      {/* With "contents" they are the page's own children: only among those does Android hold still what is read. */}
      <View style={{ display: hasLoaded ? "contents" : "none" }}>
        <InTurn first={3} ready={hasLoaded}>
          <NoticeBoard />
          <UpcomingEventsStrip />
          <LiveNowStrip />
          <LatestSongRelease />
          <MostPlayedSongs />
          <RecentActivity query={activity} />
          <DailyHighlights />
          <SongOfWeekStrip />
          <B1gOneSummary />
          <WeeklyChallengesSummary />
          <Battles duels={duels} />
          <Tournaments tournaments={tournaments} />
        </InTurn>
      </View>
    </Screen>
  );
}

/**
 * A component of its own, so that changes of the updater's state render this part again and not
 * the whole page. The sheet is a sibling of the banner and not within it: dismissing the banner
 * leaves an open sheet alone. Only a press on the banner opens the sheet.
 */
function AppUpdate() {
  const updater = useAutoUpdate({ checkOnMount: true });
  const [sheetOpen, setSheetOpen] = useState(false);
  const [dismissed, setDismissed] = useState(false);
  return (
    <>
      {!dismissed && (
        <UpdateBanner
          updater={updater}
          onPress={() => setSheetOpen(true)}
          onDismiss={() => setDismissed(true)}
        />
      )}
      <UpdateSheet visible={sheetOpen} updater={updater} onClose={() => setSheetOpen(false)} />
    </>
  );
}
