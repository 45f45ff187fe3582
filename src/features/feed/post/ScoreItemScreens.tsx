import { useQueryClient } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import { useRef } from "react";
import { type ScrollViewInstance, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CommentsThread } from "@/kit/comments/CommentsThread";
import { keyboardScrollPadding } from "@/lib/keyboard";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { PageScroll } from "@/ui/PageScroll";
import { QueryView } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { ErrorState } from "@/ui/states";
import { useDebounced } from "@/ui/useDebounced";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { usePageItem } from "@/ui/usePageQuery";
import { ClearCard } from "../cards/ClearCard";
import { UpscoreCard } from "../cards/UpscoreCard";
import { useCardActions } from "../cards/useCardActions";
import { countComment } from "../item/copies";
import { type ScoreItemType, scoreItemQuery } from "../item/queries";

const cards = { clear: ClearCard, upscore: UpscoreCard };
const titles = { clear: "New clear", upscore: "Upscore" };
const notFound = { clear: "Clear not found.", upscore: "Upscore not found." };

export function ClearDetailScreen() {
  return <ScoreItemScreen type="clear" />;
}

export function UpscoreDetailScreen() {
  return <ScoreItemScreen type="upscore" />;
}

function ScoreItemScreen({ type }: { type: ScoreItemType }) {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  return <ScoreItemPage key={id} type={type} id={id} />;
}

function ScoreItemPage({ type, id }: { type: ScoreItemType; id: string }) {
  const client = useQueryClient();
  const item = usePageItem(scoreItemQuery(type, id));
  const page = useRef<ScrollViewInstance>(null);
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = keyboardScrollPadding(useKeyboardHeight(), bottom, space.xl);
  const cardHeight = useRef(0);
  const { actions, sheets } = useCardActions({
    // The page's padding lies above the card, and its gap below.
    onComments: () => page.current?.scrollTo({ y: cardHeight.current + 2 * space.l - space.m }),
    onJacket: (chartId) => {
      if (chartId) openPath(links.song(chartId));
    },
  });
  const Card = cards[type];
  const missing = <ErrorState error={null} fallback={notFound[type]} fill />;
  // After deleting the item from here, the page closes at once: no message on the way out.
  const isGone = useDebounced(item.data === null);
  return (
    <Screen title={titles[type]} scroll={false}>
      {id === "" ? (
        missing
      ) : (
        <QueryView
          query={item}
          errorText={notFound[type]}
          isEmpty={(found) => !found}
          empty={isGone ? missing : null}
          fill
        >
          {(found) =>
            found && (
              <PageScroll ref={page} contentContainerStyle={[styles.content, { paddingBottom }]}>
                <View
                  // Browsers only report a new size, so the place of the comments is worked out from it.
                  onLayout={({ nativeEvent }) => {
                    cardHeight.current = nativeEvent.layout.height;
                  }}
                >
                  <Card item={found} {...actions} />
                </View>
                <CommentsThread
                  itemType={type}
                  itemId={found.id}
                  onPosted={() => countComment(client, { type, id })}
                />
              </PageScroll>
            )
          }
        </QueryView>
      )}
      {sheets}
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { padding: space.l, gap: space.l } });
