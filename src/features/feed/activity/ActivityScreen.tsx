/*
 * Shows the community's activity as an endless list that can be narrowed to one group. The screen
 * holds the chosen group, the ledger queries it and deals with loading and emptiness, and the list
 * draws the rows and asks for older ones near its end. A failed refresh is told above the rows,
 * which stay where they are.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ActivityGroup } from "@/api/groups/social";
import { t } from "@/i18n/texts";
import { ActivityRow } from "@/kit/activity/ActivityRow";
import { PageHead, Screen } from "@/shell/Screen";
import { Chips } from "@/ui/Chips";
import { LoadMore } from "@/ui/LoadMore";
import { NewsList } from "@/ui/NewsList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useNextPage } from "@/ui/usePages";
import { type LedgerRow, useLedger } from "./queries";

/**
 * The empty string is the choice of no group, which the chips call "All".
 */
type Group = ActivityGroup | "";

const groups: readonly { value: Group; label: string }[] = [
  { value: "", label: "All" },
  { value: "plays", label: "Plays" },
  { value: "posts", label: "Posts" },
  { value: "players", label: "Players" },
  { value: "competition", label: "Competition" },
];

const loadError = "Failed to load activity";

/** Everything that has happened in the community, back to the first day. */
export function ActivityScreen() {
  // The group is also the key of the ledger, so another choice mounts a new one. Its list begins
  // at the top instead of keeping the scroll position of the last group.
  const [group, setGroup] = useState<Group>("");
  return (
    <Screen top="none" scroll={false}>
      <PageHead>
        <Column gap="m" style={{ paddingTop: space.s }}>
          <Txt kind="title" role="heading">
            {t("activity.title")}
          </Txt>
          <Row wrap gap="s" role="tablist">
            <Chips role="tab" options={groups} value={group} onChange={setGroup} />
          </Row>
        </Column>
      </PageHead>
      <Ledger key={group} group={group} />
    </Screen>
  );
}

const keyOf = ({ key }: LedgerRow) => key;
/**
 * Each row has a boundary of its own, so an entry that fails to render doesn't take the whole list
 * with it. The function stands outside the component and so stays the same between renders.
 */
const renderRow = ({ item }: { item: LedgerRow }) => (
  <QuietBoundary>
    <ActivityRow a={item.entry} />
  </QuietBoundary>
);

/**
 * The query lives here, below the key, while the head with its chips stays mounted through every
 * change of group.
 */
function Ledger({ group }: { group: Group }) {
  const ledger = useLedger(group);
  return (
    <QueryView
      query={ledger}
      errorText={loadError}
      quietRefresh
      empty={<EmptyState title={t("activity.empty")} fill />}
      fill
    >
      {(rows) => <LedgerList ledger={ledger} rows={rows} />}
    </QueryView>
  );
}

type LedgerListProps = { ledger: ReturnType<typeof useLedger>; rows: readonly LedgerRow[] };

function LedgerList({ ledger, rows }: LedgerListProps) {
  const styles = useThemedStyles(makeStyles);
  // Added to the padding below the last row, so it can be scrolled clear of the phone's bottom
  // edge.
  const { bottom } = useSafeAreaInsets();
  // The list and its footer share this one object: the list calls it near the end, and the footer
  // is drawn from the same state.
  const next = useNextPage(ledger);
  // The threshold is a share of the visible height. In a list 800 high, older entries are asked
  // for when 320 are left below.
  return (
    <View style={styles.card}>
      {ledger.isRefetchError && (
        <View style={styles.failure}>
          <RefreshFailure query={ledger} errorText={loadError} />
        </View>
      )}
      <NewsList
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderRow}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + space.xl }}
        onEndReachedThreshold={0.4}
        onEndReached={next.onEndReached}
        ListFooterComponent={
          <LoadMore next={next} errorText={loadError} end="That was day one. 🐣" auto />
        }
      />
    </View>
  );
}

/**
 * The card runs on to the bottom of the screen, so it has round corners only at the top and no
 * lower border. Hiding the overflow keeps the rows inside those corners.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flex: 1,
      marginHorizontal: space.l,
      borderTopLeftRadius: radius.l,
      borderTopRightRadius: radius.l,
      borderWidth: 1,
      borderBottomWidth: 0,
      borderColor: theme.border,
      backgroundColor: theme.card,
      overflow: "hidden",
    },
    failure: { padding: space.m },
  });
