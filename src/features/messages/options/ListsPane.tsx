/*
 * Lists the song lists shared in a conversation, each with its owner and counts, and offers to
 * join those the viewer isn't a member of. The pane's query supplies the lists, and `isMember` on
 * each decides between a "Joined" pill and a join button. Each button owns its write, so joining
 * one list doesn't make the others look busy. A finished join is reported through
 * `showMembership`, not by reloading the query here.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { SharedList } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { showMembership } from "@/kit/lists/sharedLists";
import { authorName } from "@/kit/people/authorName";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { Button } from "@/ui/Button";
import { notifyFailure } from "@/ui/dialogs";
import { ItemRow } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { EmptyState } from "@/ui/states";
import type { Given } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";
import { useWrite } from "@/ui/useWrite";
import { fetchSharedLists, sharedListsQuery } from "./queries";
import { TintedIcon } from "./TintedIcon";

type ListsPaneProps = {
  conversationId: string;
  chatAccent: Given;
  /** Closes the sheet and opens a page. */
  onOpen: (path: string) => void;
};

/**
 * The conversation id serves twice: it selects the lists to load, and each join button needs it to
 * look its list up again.
 */
export function ListsPane({ conversationId, chatAccent, onOpen }: ListsPaneProps) {
  return (
    <QueryView
      query={usePageQuery(sharedListsQuery(conversationId))}
      errorText="Could not load the lists."
      empty={
        <EmptyState
          icon="list.bullet"
          color={chatAccent}
          title="No lists shared yet"
          body="Send a song list from its page and it will live here for everyone in the chat."
        />
      }
    >
      {(lists) =>
        lists.map((list) => (
          <QuietBoundary key={list.id}>
            <ItemRow
              role="link"
              picture={<TintedIcon icon="list.bullet" color={chatAccent} />}
              title={nameOf(list)}
              line={listLine(list)}
              onPress={() => onOpen(links.sharedList(list.id))}
              action={
                list.isMember ? (
                  <Pill color="emerald">Joined</Pill>
                ) : (
                  <JoinButton list={list} conversationId={conversationId} />
                )
              }
            />
          </QuietBoundary>
        ))
      }
    </QueryView>
  );
}

/**
 * An empty name falls back as well as a missing one. The row title and the join button's
 * accessibility label share this, so they agree.
 */
const nameOf = ({ name }: SharedList) => name || "Shared list";

/**
 * Parts without a value turn into undefined, an empty string or false, and the filter drops them
 * before joining, so no stray separator is left. The member count is tested by type, not by truth,
 * so a count of 0 is still shown. With no owner name and no member count, the song count stands
 * alone.
 */
const listLine = ({ owner, itemCount, memberCount }: SharedList) =>
  [
    owner?.username && `by ${authorName(owner.username)}`,
    plural(itemCount, "song"),
    typeof memberCount === "number" && plural(memberCount, "member"),
  ]
    .filter(Boolean)
    .join(" · ");

/**
 * A component of its own because the write is a hook, which can't be called inside the loop over
 * the lists.
 */
function JoinButton({ list, conversationId }: { list: SharedList; conversationId: string }) {
  const client = useQueryClient();
  const { write, isPending } = useWrite({
    name: "join-shared-list",
    item: list.id,
    // The answer is typed as unknown since `onSuccess` makes no use of it: the list's id is enough
    // to update the cache.
    mutationFn: (): Promise<unknown> => songsApi.joinSharedList(list.id),
    // Fetches the conversation's lists and looks for this one with `isMember` set. That gives the
    // list if the join did reach the service, and undefined if it didn't, even when the list
    // itself is still there.
    recover: () => async () =>
      (await fetchSharedLists(conversationId)).find(
        ({ id, isMember }) => id === list.id && isMember,
      ),
    // Passes the list's id with `true` for joined. The pill replaces this button once the list
    // arrives with `isMember` set.
    onSuccess: () => showMembership(client, list.id, true),
    onError: (error) => notifyFailure("Could not join the list", error),
  });
  return (
    <Button
      small
      variant="quiet"
      label="Join"
      accessibilityLabel={`Join ${nameOf(list)}`}
      busy={isPending}
      onPress={() => write()}
    />
  );
}
