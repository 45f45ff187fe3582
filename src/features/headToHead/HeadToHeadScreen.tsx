/*
 * Compares the signed-in viewer with a chosen rival, and asks for a sign-in when there is no user.
 * Rival, mode and level are state of Duel and together make up the comparison query, so a change
 * to one of them leads to another request or a cached answer. That answer feeds the levels in the
 * filter, the trend and the results. Until a rival is picked, an empty state stands in their
 * place, and its button, like the versus card and the header's swap button, opens the same picker
 * sheet.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { Fragment, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { User } from "@/api/records/account";
import { t } from "@/i18n/texts";
import { followedPlayersQuery } from "@/kit/embeds/queries";
import type { Person } from "@/kit/people/userSearch";
import { Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { EmptyState, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { getModeKey, type Mode } from "./comparison";
import { FilterCard } from "./FilterCard";
import { PlayerPickerSheet } from "./PlayerPickerSheet";
import { comparisonQuery } from "./queries";
import { Results } from "./results/Results";
import { useTrend } from "./trend/useTrend";
import { VersusCard } from "./VersusCard";

/** The viewer against one other player, over the charts that both have passed. */
export function HeadToHeadScreen() {
  const { user } = useAuth();
  // Another user starts without a rival.
  if (user) return <Duel key={user.id} viewer={user} />;
  return (
    <Screen>
      <View style={styles.signedOut}>
        <Txt color="textMuted" align="center">
          {t("rival.signInToScout")}
        </Txt>
      </View>
    </Screen>
  );
}

function Duel({ viewer }: { viewer: User }) {
  const cache = useQueryClient();
  const [rival, setRival] = useState<Person>();
  const [mode, setMode] = useState<Mode>("Both");
  const [level, setLevel] = useState<number | null>(null);
  const [isPicking, setPicking] = useState(false);

  // Hooks must run on every render, so the query is set up even before there is a rival, with an
  // empty id. Nothing of the comparison is drawn then.
  const rivalId = String(rival?.id ?? "");
  // Not `usePageQuery`: that lets go of the answer while the page is covered, and it would have to be asked for again.
  const comparison = useQuery(comparisonQuery({ viewerId: viewer.id, rivalId, mode, level }));
  const { data } = comparison;
  const trend = useTrend(data?.series);
  // Until the answer arrives, b is the person as picked in the sheet; then the rival from the
  // answer takes over. The empty object is never shown as a rival, since VersusCard gets undefined
  // while none is picked.
  const players = { a: viewer, b: data?.rival ?? rival ?? {} };
  // The results bring their own cards.
  const Frame = data ? Fragment : Card;

  const openPicker = () => setPicking(true);
  const pickRival = (player: Person) => {
    setRival(player);
    // The new rival may share no charts at the old level, so the filter returns to all levels. The
    // mode stays.
    setLevel(null);
    // setRival doesn't change rival within this render, so this still compares with the former
    // one. Picking the same player again keeps the trend's range.
    if (player.id !== rival?.id) trend.setRange(undefined);
    setPicking(false);
    // Marks the followed players as stale, so the picker's list is fetched anew. Nothing waits for
    // it, and the sheet closes regardless.
    void cache.invalidateQueries({ queryKey: followedPlayersQuery(viewer.id).queryKey });
  };

  // With a rival but no data yet, levels is an empty array, so the filter keeps its level row with
  // only the chip for all. A level already chosen stays in state meanwhile and is part of the
  // request.
  return (
    <Screen
      refresh={rival ? [comparison] : []}
      rightExtra={
        rival && (
          <Button
            small
            variant="quiet"
            icon="arrow.up.arrow.down"
            label={t("rival.swap")}
            onPress={openPicker}
          />
        )
      }
    >
      <VersusCard viewer={viewer} rival={rival && players.b} onPickRival={openPicker} />
      <FilterCard
        mode={mode}
        setMode={setMode}
        levels={rival && (data?.series[getModeKey(mode)] ?? []).map((point) => point.level)}
        level={level}
        setLevel={setLevel}
      />
      {rival ? (
        <Frame>
          <QueryView
            query={comparison}
            errorText="Failed to load comparison"
            loading={<LoadingState label={t("rival.crunching")} />}
          >
            {(shown) => <Results comparison={shown} players={players} trend={trend} />}
          </QueryView>
        </Frame>
      ) : (
        <Card>
          <EmptyState
            title="Find your benchmark"
            body="Pick another player to see your shared charts side-by-side, your level trends, and where you can leapfrog them."
          />
          <Button icon="magnifyingglass" label={t("rival.pickRival")} onPress={openPicker} />
        </Card>
      )}
      <PlayerPickerSheet
        visible={isPicking}
        onClose={() => setPicking(false)}
        onPick={pickRival}
        meId={viewer.id}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  signedOut: { flex: 1, alignItems: "center", justifyContent: "center" },
});
