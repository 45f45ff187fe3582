/*
 * The training screen: a sign-in hint for guests, and otherwise the load, coach lab and plan tabs
 * under one frame. The tab lives in the address and the mode in local state. The load and the
 * population standing are queried here whichever tab is shown, since the stale-sync notice and the
 * footer need the load on all of them.
 */
import { useLocalSearchParams, useNavigation } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { TrainingMode } from "@/api/records/training";
import { t } from "@/i18n/texts";
import { MODE_COLORS } from "@/kit/plan/vocabulary";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { QueryView } from "@/ui/QueryView";
import { Segments } from "@/ui/Segments";
import { EmptyState } from "@/ui/states";
import { Unhurried } from "@/ui/Unhurried";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { usePageQuery } from "@/ui/usePageQuery";
import { CoachLabTab } from "./lab/CoachLabTab";
import { LoadTab } from "./load/LoadTab";
import { StaleSync } from "./load/StaleSync";
import { fmtSyncedAt } from "./load/syncedAt";
import { PlanTab } from "./plan/PlanTab";
import { trainingLoadQuery, trainingPopulationQuery } from "./queries";

export function TrainingScreen() {
  const { user } = useAuth();
  // The key makes a change of account mount the screen anew, so the chosen mode doesn't pass from
  // one user to the next.
  if (user?.id) return <Training key={user.id} userId={user.id} />;
  return (
    <Screen>
      <EmptyState fill title="Sign in to see your training profile." />
    </Screen>
  );
}

type Tab = "load" | "lab" | "plan";

/** The shown tab. It is part of the address, so that a link can change it on the open page. */
function useTab() {
  const { tab } = useLocalSearchParams<{ tab?: string }>();
  // Not the router's `setParams`: while the app starts, that one changes another screen's parameters.
  const { setParams } = useNavigation<{ setParams: (params: { tab: Tab }) => void }>();
  // An absent or unknown tab, such as "foo", falls back to the load.
  const shown: Tab = tab === "lab" || tab === "plan" ? tab : "load";
  // Works like a useState pair, but setting it writes to the route's parameters, and the tab
  // follows from those.
  return [shown, (chosen: Tab) => setParams({ tab: chosen })] as const;
}

/**
 * The plan has colours for singles and doubles; overall exists just on this screen and brings its
 * own.
 */
const colors = { overall: "#a78bfa", ...MODE_COLORS } as const;
const modes = [
  { value: "overall", label: "OVERALL", color: colors.overall },
  { value: "single", label: "SINGLES", color: colors.single },
  { value: "double", label: "DOUBLES", color: colors.double },
] as const;

const syncedAt = (time: string | null | undefined, now: number) =>
  `Synced ${fmtSyncedAt(time, now)}`;

/**
 * Needs a signed-in user, as both queries are made for the id.
 */
function Training({ userId }: { userId: string }) {
  const load = useDailyQuery(trainingLoadQuery(userId));
  const population = usePageQuery(trainingPopulationQuery(userId));
  const [mode, setMode] = useState<TrainingMode>("single");
  const [tab, setTab] = useTab();
  // Stays above all tabs, though the plan tab takes no mode.
  const above = (
    <>
      {!!load.data?.sync_stale && <StaleSync at={load.data.last_synced_at} />}
      <Segments options={modes} value={mode} onChange={setMode} />
    </>
  );
  const bar = (
    <Segments
      look="underline"
      options={[
        { value: "load", label: t("training.load") },
        { value: "lab", label: t("training.coachLab") },
        { value: "plan", label: "PLAN" },
      ]}
      value={tab}
      onChange={setTab}
    />
  );
  // Pulling to refresh asks for both queries again. One tab is mounted at a time, so the state
  // kept inside a tab is lost on a switch.
  return (
    <Screen refresh={[load, population]} tabs={{ chosen: tab, above, bar, isLined: true }}>
      <Unhurried>
        {tab === "load" && (
          <QueryView query={load} errorText="Failed to load training data">
            {(data) => (
              <LoadTab load={data} population={population.data} mode={mode} color={colors[mode]} />
            )}
          </QueryView>
        )}
        {tab === "lab" && <CoachLabTab userId={userId} mode={mode} />}
        {tab === "plan" && <PlanTab userId={userId} />}
        {!!load.data?.last_synced_at && (
          <View style={styles.footer}>
            <Age of={load.data.last_synced_at} by={syncedAt} />
          </View>
        )}
      </Unhurried>
    </Screen>
  );
}

const styles = StyleSheet.create({ footer: { alignItems: "center" } });
