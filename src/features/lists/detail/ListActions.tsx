/*
 * Offers sending, renaming and cloning of a list from three icon buttons. One state says which of
 * them is open, so two can't be open together. The name dialog does its own writing, while the
 * chat sheet gets a function that shares the list first and then returns what the message is to
 * carry.
 */
import { useNavigation } from "expo-router";
import { useState } from "react";
import type { Id } from "@/api/address";
import type { SongList } from "@/api/records/lists";
import { songsApi } from "@/api/registry";
import { SendToMessageSheet } from "@/kit/embeds/SendToMessageSheet";
import { plural } from "@/lib/labels";
import { asRecord } from "@/lib/records";
import { links } from "@/shell/links";
import { replacePath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { ListNameDialog } from "../ListNameDialog";

type Action = "share" | "rename" | "clone";

/** The buttons in the page's header, with what they open. */
export function ListActions({ list }: { list: SongList }) {
  const { user } = useAuth();
  // Undefined means that nothing is open.
  const [action, setAction] = useState<Action>();
  const close = () => setAction(undefined);
  const count = list.items.length;
  const navigation = useNavigation();

  /** In place of this list. */
  function openCopy(copy: SongList) {
    close();
    if (copy?.id && navigation.isFocused()) replacePath(links.list(copy.id));
  }

  // The message refers to the shared list by the id in this answer, so the sharing has to come
  // first. Without such an id the result is null and there is no payload. The name and the count
  // are those of the list as shown when the sheet got this function.
  async function share(conversationId: Id) {
    const answer = await songsApi.shareListToConversation(list.id, conversationId);
    const sharedListId = asRecord(answer)?.sharedList?.id;
    if (!sharedListId) return null;
    const ownerUsername = user?.username ?? "";
    return { list_share: { sharedListId, listName: list.name, itemCount: count, ownerUsername } };
  }

  // The name dialog is mounted only while it is in use, so it starts afresh each time. The sheet
  // stays mounted and is shown or hidden by its flag.
  return (
    <Row>
      <IconButton
        icon="paperplane.fill"
        label="Send list to chat"
        onPress={() => setAction("share")}
      />
      <IconButton icon="pencil" label="Rename list" onPress={() => setAction("rename")} />
      <IconButton icon="doc.on.doc" label="Clone list" onPress={() => setAction("clone")} />
      {(action === "rename" || action === "clone") && (
        <ListNameDialog
          list={list}
          purpose={action}
          placeholder="List name"
          onClose={close}
          onCloned={openCopy}
        />
      )}
      <SendToMessageSheet
        visible={action === "share"}
        onClose={close}
        title={`Share “${list.name || "Untitled list"}”`}
        description={plural(count, "chart")}
        preparePayload={share}
      />
    </Row>
  );
}
