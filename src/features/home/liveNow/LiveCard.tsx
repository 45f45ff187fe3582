/*
 * Draws a card for one live session with its thumbnail, title, host, age, open requests, last
 * chart and viewers. Parts of the entry may be absent: fallback texts stand in for the name and
 * the title, and an empty fact drops out of its line. The card doesn't know where it leads, as a
 * press only calls `onPress`. Ages are counted up to the `now` that the parent passes in, so
 * drawing a card again doesn't change them by itself.
 */
import { StyleSheet } from "react-native";
import type { LiveDirectoryEntry } from "@/api/records/live";
import { readNumber } from "@/lib/numbers";
import { getCountryFlag } from "@/lib/people";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { LastPlay } from "./LastPlay";
import { formatSessionAge, requestsLabel } from "./liveNow";
import { Thumbnail } from "./Thumbnail";

type LiveCardProps = {
  entry: LiveDirectoryEntry;
  /** When the entry was loaded. */
  now: number;
  onPress: () => void;
};

/** One running session: who plays, for how long, and the chart they have just played. */
export function LiveCard({ entry, now, onPress }: LiveCardProps) {
  const { session, last_play } = entry;
  // The host inside the session wins; the one beside it is used only when the session brings none.
  const host = session?.host ?? entry.host;
  const name = host?.username || "Player";
  // An empty title falls back as well. A host called "dax" gives "dax live", and no host gives
  // "Player live".
  const title = session?.title || `${name} live`;
  // The second label is empty without open requests. The filter below then removes it, so that no
  // separator is left hanging at the end.
  const facts = [formatSessionAge(session?.started_at, now), requestsLabel(entry.request_counts)];
  const viewers = readNumber(session?.viewer_count);
  return (
    <Card role="link" onPress={onPress} padded={false} style={styles.card}>
      <Thumbnail url={session?.thumbnail_url} />
      <Column fill gap="xs">
        <Txt kind="label" weight="700" numberOfLines={1}>
          {title}
        </Txt>
        <Row gap="xs">
          <Avatar image={host?.avatar} size={16} letterOf={name} />
          <Txt kind="caption" color="textMuted" numberOfLines={1} style={styles.words}>
            {[`${getCountryFlag(host?.nationality)} ${name}`.trim(), ...facts]
              .filter(Boolean)
              .join("  ·  ")}
          </Txt>
        </Row>
        {last_play ? (
          <LastPlay play={last_play} />
        ) : (
          <Txt kind="caption" color="textDim">
            Waiting for first chart…
          </Txt>
        )}
      </Column>
      <Column align="flex-end" gap="xs">
        <Txt {...described(`${viewers} watching`)} kind="caption" weight="800" tabular>
          {viewers} 👁
        </Txt>
        <IconSymbol name="chevron.right" size={18} color="textDim" />
      </Column>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: space.s, padding: space.m },
  words: { flex: 1 },
});
