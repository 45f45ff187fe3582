import { useState } from "react";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { UpdateBanner } from "@/shell/updates/UpdateBanner";
import { UpdateSheet } from "@/shell/updates/UpdateSheet";
import { useAutoUpdate } from "@/shell/updates/useAutoUpdate";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { ExplainedError, LoadingState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { RecentActivity } from "./activity/RecentActivity";
import { WeeklyChallengesSummary } from "./challenges/WeeklyChallengesSummary";
import { Battles } from "./contests/Battles";
import { Tournaments } from "./contests/Tournaments";
import { EmailNudge } from "./EmailNudge";
import { UpcomingEventsStrip } from "./events/UpcomingEventsStrip";
import { LiveNowStrip } from "./liveNow/LiveNowStrip";
import { dashboardQuery, recentActivityQuery } from "./queries";
import { LatestSongRelease } from "./songs/LatestSongRelease";
import { MostPlayedSongs } from "./songs/MostPlayedSongs";
import { QuickNavigation } from "./tiles/QuickNavigation";
import { B1gOneSummary } from "./voz/B1gOneSummary";

/** What happens in the community, at one glance. */
export function HomeScreen() {
  const { user } = useAuth();
  const dashboard = usePageQuery(dashboardQuery(user?.id));
  const activity = usePageQuery(recentActivityQuery(user?.id));
  const { duels = [], tournaments = [] } = dashboard.data ?? {};
  return (
    <Screen top="scrolls" refresh={[dashboard, activity]}>
      <AppUpdate />
      <EmailNudge />
      <QuickNavigation />
      {dashboard.isLoading && <LoadingState />}
      {dashboard.error && (
        <ExplainedError
          error={dashboard.error}
          onRetry={() => void dashboard.refetch()}
          busy={dashboard.isFetching}
        />
      )}
      <QuietBoundary>
        <UpcomingEventsStrip />
        <LiveNowStrip />
      </QuietBoundary>
      <QuietBoundary>
        <LatestSongRelease />
      </QuietBoundary>
      <QuietBoundary>
        <MostPlayedSongs />
      </QuietBoundary>
      <RecentActivity query={activity} />
      <QuietBoundary>
        <B1gOneSummary />
      </QuietBoundary>
      <QuietBoundary>
        <WeeklyChallengesSummary />
      </QuietBoundary>
      <Battles duels={duels} />
      <Tournaments tournaments={tournaments} />
    </Screen>
  );
}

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
