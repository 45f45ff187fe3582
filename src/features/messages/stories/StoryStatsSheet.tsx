/*
 * Shows the owner of a story its counts of views, pumps and comments, and below them the players
 * who saw it. One query delivers both the counts and the viewers, so the tiles and the list come
 * from the same answer. `QueryView` calls the function inside it with the loaded data, and that
 * function draws the content.
 */
import { FlatList, StyleSheet, View } from "react-native";
import { formatNumber } from "@/lib/figures";
import { BottomSheet } from "@/ui/BottomSheet";
import { QueryView } from "@/ui/QueryView";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { usePageQuery } from "@/ui/usePageQuery";
import { type StoryRef, storyStatsQuery } from "./queries";
import { SheetPerson } from "./SheetPerson";

type StoryStatsSheetProps = {
  story: StoryRef;
  /**
   * If it is missing or empty, the sheet is titled "Your story".
   */
  ownerName: string | null | undefined;
  onClose: () => void;
};

/** How often a story was seen, and by whom. Only its owner can open it. */
export function StoryStatsSheet({ story, ownerName, onClose }: StoryStatsSheetProps) {
  // There is no switch for visibility here: the sheet is open for as long as it is mounted, so the
  // query belongs to one opening of it.
  const stats = usePageQuery(storyStatsQuery(story));
  return (
    <BottomSheet
      visible
      onClose={onClose}
      dim={0.58}
      maxHeight="82%"
      eyebrow="STORY STATS"
      title={ownerName || "Your story"}
      scroll={false}
    >
      <QueryView query={stats} errorText="Failed to load story stats." atEdges>
        {({ view_count, pump_count, comment_count, viewers }) => (
          <View style={styles.content}>
            <StatGrid>
              <StatTile label="Views" value={formatNumber(view_count, 0)} perRow={3} />
              <StatTile label="Pumps" value={formatNumber(pump_count, 0)} perRow={3} />
              <StatTile label="Comments" value={formatNumber(comment_count, 0)} perRow={3} />
            </StatGrid>
            <FlatList
              data={viewers}
              keyExtractor={({ user }, place) => user?.id ?? String(place)}
              renderItem={({ item }) => <SheetPerson user={item.user} at={item.viewed_at} />}
              ListEmptyComponent={<EmptyState title="No views from other players yet." />}
              style={styles.list}
              contentContainerStyle={styles.rows}
            />
          </View>
        )}
      </QueryView>
    </BottomSheet>
  );
}

/**
 * The list is as high as its rows up to 330 points and scrolls by itself beyond that. This is why
 * the sheet has its own scrolling turned off: a list within a scroll view of the same direction
 * couldn't tell which rows are in view.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1, gap: space.l, paddingHorizontal: space.l },
  list: { maxHeight: 330, flexGrow: 0 },
  rows: { gap: space.l, paddingBottom: space.m },
});
