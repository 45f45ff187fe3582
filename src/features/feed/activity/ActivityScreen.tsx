import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ActivityGroup } from "@/api/groups/social";
import type { ActivityEntry } from "@/api/records/social";
import { t } from "@/i18n/texts";
import { PageHead, Screen } from "@/shell/Screen";
import { Chip } from "@/ui/Chip";
import { LongList } from "@/ui/LongList";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { EmptyState, ErrorState, LoadingState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { ActivityRow } from "./ActivityRow";
import { useLedger } from "./queries";

type Group = ActivityGroup | "";

const groups: readonly { value: Group; label: string }[] = [
  { value: "", label: "All" },
  { value: "plays", label: "Plays" },
  { value: "posts", label: "Posts" },
  { value: "players", label: "Players" },
  { value: "competition", label: "Competition" },
];

const loadError = "Failed to load activity";

/** All that has happened in the community, back to the first day. */
export function ActivityScreen() {
  const [group, setGroup] = useState<Group>("");
  return (
    <Screen top="none" scroll={false}>
      <PageHead>
        <Column gap="m" style={{ paddingTop: space.s }}>
          <Txt kind="display" role="heading">
            {t("activity.title")}
          </Txt>
          <Row wrap gap="s" role="tablist">
            {groups.map(({ value, label }) => (
              <Chip
                key={value}
                role="tab"
                label={label}
                active={value === group}
                onPress={() => setGroup(value)}
              />
            ))}
          </Row>
        </Column>
      </PageHead>
      <Ledger key={group} group={group} />
    </Screen>
  );
}

const keyOf = ({ type, created_at }: ActivityEntry, index: number) =>
  `${type} ${created_at} ${index}`;
const renderEntry = ({ item }: { item: ActivityEntry }) => (
  <QuietBoundary>
    <ActivityRow a={item} />
  </QuietBoundary>
);

function Ledger({ group }: { group: Group }) {
  const styles = useThemedStyles(makeStyles);
  const { bottom } = useSafeAreaInsets();
  const ledger = useLedger(group);
  const { error, hasNextPage, isFetching, isFetchingNextPage } = ledger;
  const { isFetchNextPageError, isRefetchError, fetchNextPage, refetch } = ledger;
  const failure = (onRetry: () => Promise<unknown>) => (
    <ErrorState
      error={error}
      fallback={loadError}
      onRetry={() => void onRetry()}
      busy={isFetching}
    />
  );
  return (
    <QueryView
      query={ledger}
      errorText={loadError}
      quietRefresh
      empty={<EmptyState title={t("activity.empty")} fill />}
      fill
    >
      {(entries) => (
        <View style={styles.card}>
          {isRefetchError && failure(refetch)}
          <LongList
            data={entries}
            keyExtractor={keyOf}
            renderItem={renderEntry}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingBottom: bottom + space.xl }}
            onEndReachedThreshold={0.4}
            onEndReached={() => {
              if (hasNextPage && !isFetchingNextPage && !isFetchNextPageError) void fetchNextPage();
            }}
            ListFooterComponent={
              <>
                {isFetchingNextPage && <LoadingState />}
                {isFetchNextPageError && failure(fetchNextPage)}
                {!hasNextPage && (
                  <Txt kind="small" color="textDim" align="center" style={styles.end}>
                    That was day one. 🐣
                  </Txt>
                )}
              </>
            }
          />
        </View>
      )}
    </QueryView>
  );
}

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
    end: { padding: space.l },
  });
