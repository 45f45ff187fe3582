/*
 * Lets an administrator search the shared replies and pick one. The caller owns the query and the
 * visibility, and only the search text is kept here. Once replies are loaded, each render filters
 * them through matchingReplies, so results follow the typing without another request from this
 * component. A tap hands the whole reply to onSelect and does nothing else.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import type { InstagramSavedReply } from "@/api/records/instagram";
import { BottomSheet } from "@/ui/BottomSheet";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { matchingReplies } from "./rules";

type SavedRepliesPickerProps = {
  visible: boolean;
  /**
   * The whole query result and not just its data, so that QueryView can tell loading, failure and
   * an empty library apart.
   */
  query: UseQueryResult<InstagramSavedReply[]>;
  /**
   * Picking doesn't call onClose, so a caller that wants the sheet gone after a choice has to hide
   * it in its own handler.
   */
  onSelect: (reply: InstagramSavedReply) => void;
  onClose: () => void;
};

/** The answers that the administrators share. The chosen one goes into the composer, never straight to the customer. */
export function SavedRepliesPicker(props: SavedRepliesPickerProps) {
  const { visible, query, onSelect, onClose } = props;
  // Kept while the sheet is only hidden: as long as the parent leaves it mounted, the last search
  // is still there on the next opening.
  const [search, setSearch] = useState("");
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      motion="slide"
      dim={0.7}
      maxHeight="84%"
      eyebrow="TEAM LIBRARY"
      title="Saved replies"
      subtitle="Choose one to place it in the composer. You can edit before sending."
      closeLabel="Close saved replies"
      backdropLabel="Close saved replies"
      scroll={false}
    >
      <Column gap="m" style={styles.content}>
        <SearchField
          value={search}
          onChangeText={setSearch}
          placeholder="Search title, shortcut or wording"
        />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.rows}
        >
          <QueryView
            query={query}
            errorText="Could not load saved replies."
            empty={
              <EmptyState
                title="No saved replies yet"
                body="Create reusable answers in Admin → Instagram → Inbox tools."
              />
            }
          >
            {(replies) => {
              const found = matchingReplies(replies, search);
              // An empty result here comes from the search, not from the library, and so gets its
              // own words. The empty prop above speaks of a library without any replies and would
              // mislead someone who merely mistyped.
              if (!found.length) {
                return <EmptyState title="No matching reply" body="Try a different search." />;
              }
              // Each card stands in its own boundary, so one reply that can't be drawn leaves the
              // rest usable. A missing title becomes "Untitled", and a missing or empty shortcut
              // shows no pill. Three lines of wording are shown, but onSelect gets the full reply.
              return found.map((reply) => (
                <QuietBoundary key={reply.id}>
                  <Card small dim={0.75} onPress={() => onSelect(reply)}>
                    <Row gap="s">
                      <Txt kind="label" weight="700" numberOfLines={1} style={styles.title}>
                        {reply.title || "Untitled"}
                      </Txt>
                      {!!reply.shortcut && <Pill color="accent">{`/${reply.shortcut}`}</Pill>}
                      <IconSymbol name="chevron.right" size={18} color="textDim" />
                    </Row>
                    <Txt kind="small" color="textMuted" numberOfLines={3}>
                      {reply.content}
                    </Txt>
                  </Card>
                </QuietBoundary>
              ));
            }}
          </QueryView>
        </ScrollView>
      </Column>
    </BottomSheet>
  );
}

/**
 * The list asks for 480 points however few replies match, and may shrink but not grow. If the
 * sheet leaves it only 300, it takes 300 and scrolls. The content around it has to be able to
 * shrink as well, or the limit on the sheet's height would not get through to the list. The title
 * takes the free width, which keeps the pill and the arrow at the right edge.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingHorizontal: space.l },
  // Or the field would move under the finger with every letter typed.
  list: { flexGrow: 0, flexShrink: 1, height: 480 },
  rows: { gap: space.s },
  title: { flex: 1 },
});
