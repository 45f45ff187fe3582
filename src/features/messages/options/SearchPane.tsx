/*
 * Searches the text of one conversation and lists the hits with sender, age and a short excerpt.
 * The typed text belongs to the parent; the trimmed form of it drives the query, the length check
 * and the "No matches" text. Below two characters a hint takes the place of the results.
 */
import type { MessageSearchHit } from "@/api/records/messages";
import { displayUsername } from "@/kit/people/systemAccount";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { SearchField } from "@/ui/SearchField";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { formatShortWhen } from "./labels";
import { messageSearchQuery } from "./queries";

type SearchPaneProps = {
  conversationId: string;
  /**
   * As typed, with its spaces, so that the field doesn't eat a space between two words.
   */
  q: string;
  onChangeQ: (text: string) => void;
  chatAccent: Given;
};

export function SearchPane({ conversationId, q, onChangeQ, chatAccent }: SearchPaneProps) {
  // Outer spaces don't count: " a " becomes "a", one character, and shows the hint, while " ab "
  // becomes "ab" and shows results.
  const term = q.trim();
  // Runs for a short term as well, because a hook can't sit behind the length check below.
  const hits = usePageQuery(messageSearchQuery(conversationId, term));
  // Shared by the hint and the "No matches" state, so the two differ only in their words.
  const nothing = { icon: "magnifyingglass", color: chatAccent } as const;
  return (
    <Column gap="m">
      <SearchField
        autoFocus
        value={q}
        onChangeText={onChangeQ}
        placeholder="Search this conversation"
      />
      {term.length < 2 ? (
        <EmptyState
          {...nothing}
          title="Find anything said here"
          body="Type at least two characters to search the whole thread."
        />
      ) : (
        <QueryView
          query={hits}
          errorText="Could not search."
          empty={
            <EmptyState
              {...nothing}
              title="No matches"
              body={`Nothing in this conversation mentions “${term}”.`}
            />
          }
        >
          {(found) =>
            found.map((hit) => (
              <QuietBoundary key={hit.id}>
                <Hit hit={hit} chatAccent={chatAccent} />
              </QuietBoundary>
            ))
          }
        </QueryView>
      )}
    </Column>
  );
}

/**
 * A hit without a usable sender name is shown as from "someone". An image shows a fixed label in
 * place of its content, and other types show their content cut to two lines.
 */
function Hit({ hit, chatAccent }: { hit: MessageSearchHit; chatAccent: Given }) {
  return (
    <Card accessible style={{ gap: space.xs }}>
      <Row gap="s" justify="space-between">
        <Txt kind="small" weight="700" color={chatAccent} numberOfLines={1} style={{ flex: 1 }}>
          {displayUsername(hit.sender_username) || "someone"}
        </Txt>
        <Age of={hit.created_at} by={formatShortWhen} />
      </Row>
      <Txt numberOfLines={2}>{hit.message_type === "image" ? "📷 Photo" : hit.content}</Txt>
    </Card>
  );
}
