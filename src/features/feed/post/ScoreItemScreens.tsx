/*
 * Shows a clear or an upscore with its comment thread. Two exported screens fix the type, and one
 * shared page does the rest, looking up card, title and message by that type. The card's actions
 * come from a hook whose callbacks scroll to the comments or open the song, and whose sheets are
 * rendered beside the content.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useLocalSearchParams } from "expo-router";
import { useRef } from "react";
import { View, type ViewInstance } from "react-native";
import { CommentsThread } from "@/kit/comments/CommentsThread";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Screen } from "@/shell/Screen";
import { QueryView } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { scrollTo } from "@/ui/scrollIntoView";
import { ErrorState } from "@/ui/states";
import { useDebounced } from "@/ui/useDebounced";
import { usePageItem } from "@/ui/usePageQuery";
import { ClearCard } from "../cards/ClearCard";
import { UpscoreCard } from "../cards/UpscoreCard";
import { useCardActions } from "../cards/useCardActions";
import { countComment } from "../item/copies";
import { type ScoreItemType, scoreItemQuery } from "../item/queries";

/**
 * This and the next two records are indexed by the item type, so a new type needs an entry in each
 * of them.
 */
const cards = { clear: ClearCard, upscore: UpscoreCard };
const titles = { clear: "New clear", upscore: "Upscore" };
const notFound = { clear: "Clear not found.", upscore: "Upscore not found." };

export function ClearDetailScreen() {
  return <ScoreItemScreen type="clear" />;
}

export function UpscoreDetailScreen() {
  return <ScoreItemScreen type="upscore" />;
}

/**
 * Keyed by id alone, since the type is fixed for each of the two screens. Another id starts with a
 * fresh page.
 */
function ScoreItemScreen({ type }: { type: ScoreItemType }) {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  return <ScoreItemPage key={id} type={type} id={id} />;
}

function ScoreItemPage({ type, id }: { type: ScoreItemType; id: string }) {
  const client = useQueryClient();
  // Called even for an empty id, because hooks must run in the same order on every render. The
  // empty case is sorted out when rendering.
  const item = usePageItem(scoreItemQuery(type, id));
  const comments = useRef<ViewInstance>(null);
  // The ref is read when the action runs. Until the item is loaded there is no thread to scroll
  // to, and the action does nothing. A jacket without a chart id leads nowhere either.
  const { actions, sheets } = useCardActions({
    onComments: () => comments.current && scrollTo(comments.current, space.l),
    onJacket: (chartId) => {
      if (chartId) openPath(links.song(chartId));
    },
  });
  const Card = cards[type];
  // Used in two places: at once for a route without an id, and for an item that stays null long
  // enough for isGone to turn true. Until then the empty state is blank.
  const missing = <ErrorState error={null} fallback={notFound[type]} fill />;
  // After deleting the item from here, the page closes at once: no message on the way out.
  const isGone = useDebounced(item.data === null);
  return (
    <Screen title={titles[type]}>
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
              <>
                <Card item={found} {...actions} />
                <View ref={comments}>
                  <CommentsThread
                    itemType={type}
                    itemId={found.id}
                    onPosted={() => countComment(client, { type, id })}
                  />
                </View>
              </>
            )
          }
        </QueryView>
      )}
      {sheets}
    </Screen>
  );
}
