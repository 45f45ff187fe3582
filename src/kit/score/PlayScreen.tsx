import { useQuery } from "@tanstack/react-query";
import { Stack, useLocalSearchParams } from "expo-router";
import { useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { goBack } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { ReplayModal } from "../replay/ReplayModal";
import { playQuery } from "./queries";
import { ScoreCardSheet } from "./ScoreCardSheet";
import { fromPlayRecord } from "./toPlay";
import type { Replay } from "./usePlayViewer";

/** The page behind a play's public link, for everybody who has it. */
export function PlayScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  return <SharedPlay key={id} id={id} />;
}

function SharedPlay({ id }: { id: string }) {
  const { theme } = useTheme();
  const { data, isPending, isError, refetch } = useQuery(playQuery(id));
  const [closed, setClosed] = useState(false);
  const [replay, setReplay] = useState<Replay>();
  // The card hands its replay over and closes in one go, before anything is drawn anew.
  const handingOver = useRef(false);
  const play = data && fromPlayRecord(data);
  const loading = isPending && id !== "";

  const closeCard = () => {
    setClosed(true);
    if (!handingOver.current) goBack();
  };
  const closeReplay = () => {
    handingOver.current = false;
    setReplay(undefined);
    setClosed(false);
  };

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
            Score not found — it may have been removed.
          </Txt>
          {/* A weak line ends here, too. */}
          {isError && (
            <Button label="Try again" onPress={() => void refetch()} small variant="secondary" />
          )}
        </Column>
      )}
      <ScoreCardSheet
        visible={!!play && !closed}
        data={play}
        onClose={closeCard}
        onReplay={(url, title, playId) => {
          handingOver.current = true;
          setReplay({ url, title, playId: playId ?? play?.play_id });
        }}
      />
      <ReplayModal visible={!!replay} {...replay} onClose={closeReplay} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: space.xl },
});
