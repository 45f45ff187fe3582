/*
 * Loads one play by the id in the route and shows it as a card over an otherwise empty page. The
 * query's data becomes a `Play`, and two pieces of local state choose what covers the page: the
 * card, its replay, or nothing once the card is closed. If there is no play to show, a text
 * explains why, with a retry button if the read failed.
 */
import { Stack, useLocalSearchParams } from "expo-router";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { ApiError } from "@/api/client";
import { errorText } from "@/lib/errors";
import { goBack } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { useLoadError } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { ReplayModal } from "../replay/ReplayModal";
import { playQuery } from "./queries";
import { ScoreCardSheet } from "./ScoreCardSheet";
import type { Replay } from "./shownPlay";
import { fromPlayRecord } from "./toPlay";

/** The page behind a play's public link. It works without signing in. */
export function PlayScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  // The key starts afresh for another id. Without it, `closed` and `replay` would carry over, and
  // a second link could open with its card already hidden.
  return <SharedPlay key={id} id={id} />;
}

/**
 * No failure counts as missing too: the text is drawn only without a play, so a read that ended
 * without an error simply found none.
 */
const isMissing = (failure: Error | null) =>
  !failure || (failure instanceof ApiError && failure.status === 404);

function SharedPlay({ id }: { id: string }) {
  const { theme } = useTheme();
  const query = usePageQuery(playQuery(id));
  const { data, isPending, isFetching, refetch } = query;
  const failure = useLoadError(query);
  const [closed, setClosed] = useState(false);
  const [replay, setReplay] = useState<Replay>();
  const play = data && fromPlayRecord(data);
  // An empty id skips the spinner and goes straight to the "not found" text, without a retry
  // button as long as there is no failure.
  const loading = isPending && !failure && id !== "";

  return (
    <View style={[styles.page, { backgroundColor: theme.bg }]}>
      <Stack.Screen
        options={{
          title: play?.song_title || "Score",
          headerBackButtonDisplayMode: "minimal",
        }}
      />
      {loading && <ActivityIndicator size="large" color={theme.text} />}
      {!loading && !play && (
        <Column gap="m" align="center">
          <Txt color="textMuted" align="center">
            {isMissing(failure)
              ? "Score not found — it may have been removed."
              : errorText(failure, "Could not load this score.")}
          </Txt>
          {/* The connection may have failed, too. */}
          {failure && (
            <Button
              small
              variant="secondary"
              label="Try again"
              busy={isFetching}
              onPress={() => void refetch()}
            />
          )}
        </Column>
      )}
      <ScoreCardSheet
        visible={!!play && !replay && !closed}
        data={play}
        onClose={() => {
          // The play stays loaded after closing, so this flag is what keeps the card hidden while
          // the page goes back.
          setClosed(true);
          goBack();
        }}
        onReplay={setReplay}
      />
      <ReplayModal visible={!!replay} {...replay} onClose={() => setReplay(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: space.xl },
});
