/*
 * Shows a shared list as one long scroll: owner and members in the header, the charts below. The
 * chosen member decides what the chart rows say, because their progress is looked up by item id
 * for each row. Pressing a member's card changes only local state, so no request is made for it.
 * The same query feeds pull to refresh and the notice of a failed refresh.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { useState } from "react";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { SharedListDetail, SharedListItem } from "@/api/records/lists";
import { authorName } from "@/kit/people/authorName";
import { useRefreshControl } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { LongList } from "@/ui/LongList";
import { RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Rail } from "@/ui/Rail";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useChosenInView } from "@/ui/useChosenInView";
import { ListOwner } from "./ListOwner";
import { MemberCard } from "./MemberCard";
import { SharedItemRow } from "./SharedItemRow";

type SharedChartsProps = { id: string; list: SharedListDetail; query: UseQueryResult };

/** The list's charts, with the progress of one member: the player's own until another one is picked. */
export function SharedCharts({ id, list, query }: SharedChartsProps) {
  const { user } = useAuth();
  const { bottom } = useSafeAreaInsets();
  const refreshControl = useRefreshControl([query]);
  // Undefined until a card is pressed, and the player's own id is used meanwhile.
  const [picked, pick] = useState<string>();
  const members = list.members ?? [];
  // Members have their ids as text, so the player's id is turned into text to match. A player who
  // hasn't joined matches nobody: no card is selected, no chart counts as done and the heading
  // shows a dash for the name.
  const viewed = members.find(({ userId }) => userId === (picked ?? String(user?.id)));
  // `place` makes the layout handler for each card and `rail` goes to the row of cards, so the
  // hook has what it needs to bring the chosen one into view.
  const { rail, place } = useChosenInView(viewed?.userId);
  // Saves each row a search through the member's items. Without a viewed member the map is empty,
  // and rows then show as not tried.
  const progress = new Map(viewed?.items?.map((entry) => [entry.itemId, entry]));

  return (
    <LongList
      data={list.items ?? []}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <QuietBoundary>
          <SharedItemRow
            item={item}
            completed={progress.get(item.id)?.isComplete === true}
            attempts={progress.get(item.id)?.attempts}
          />
        </QuietBoundary>
      )}
      gap="s"
      refreshControl={refreshControl}
      contentContainerStyle={{ padding: space.l, paddingBottom: bottom + space.xl }}
      ListHeaderComponent={
        <Column gap="l" style={{ paddingBottom: space.s }}>
          <RefreshFailure query={query} errorText="Could not load this list." />
          <ListOwner id={id} list={list} />
          <Section title="MEMBERS">
            <Rail ref={rail}>
              {members.map((member) => (
                <MemberCard
                  key={member.userId}
                  member={member}
                  viewed={member === viewed}
                  onPress={() => pick(member.userId)}
                  onLayout={place(member.userId)}
                />
              ))}
            </Rail>
          </Section>
          <Txt kind="eyebrow" color="accent" role="heading">
            {`CHARTS · viewing as ${authorName(viewed?.username, "—")}`}
          </Txt>
        </Column>
      }
    />
  );
}

/**
 * The list wants its keys as text. Defined outside the component, this stays the same function
 * between renders.
 */
const keyOf = ({ id }: SharedListItem) => String(id);
