/*
 * Puts the newest play on a card, its picture beside its details, inside an entrance wrapper that
 * is told whether the play is new.
 */
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Arrival } from "./Arrival";
import { NewestPlay, type NewestPlayProps } from "./NewestPlay";
import { PlayPicture } from "./PlayPicture";
import { useIsNew } from "./useIsNew";

/** The newest play, below the video. */
export function NowPlayingCard({ lastPlay, isLive }: NewestPlayProps) {
  // The hook takes a list, so the single play is wrapped in one. Below, the key on the play's id
  // remounts the wrapper when another play takes its place, so no state of the former play carries
  // over.
  const isNew = useIsNew([lastPlay]);
  return (
    <Card style={styles.card}>
      <Arrival key={lastPlay.id} isNew={isNew(lastPlay)}>
        <Row gap="m">
          <PlayPicture play={lastPlay} style={styles.picture} />
          <NewestPlay lastPlay={lastPlay} isLive={isLive} />
        </Row>
      </Arrival>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: space.m },
  picture: { width: 80, height: 80, borderRadius: radius.m },
});
