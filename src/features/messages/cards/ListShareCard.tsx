/*
 * Draws a shared list of charts as a card with its size, name and owner, and opens the list when
 * pressed.
 */
import type { ListShareEmbed } from "@/api/records/embeds";
import { authorName } from "@/kit/people/authorName";
import { plural } from "@/lib/labels";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Txt } from "@/ui/Txt";
import { type CardProps, EmbedCard } from "./EmbedCard";

export function ListShareCard({ embed, ...frame }: CardProps<ListShareEmbed>) {
  const { sharedListId, listName, itemCount, ownerUsername } = embed;
  // Without an id `onPress` is undefined, and `EmbedCard` then drops the button role. An empty
  // owner is passed on as it is, since the frame skips an empty footer.
  return (
    <EmbedCard
      {...frame}
      kind="📋 Shared list"
      tag={plural(itemCount, "chart")}
      footer={ownerUsername && `by ${authorName(ownerUsername)}`}
      onPress={sharedListId ? () => openPath(links.sharedList(sharedListId)) : undefined}
    >
      {!!listName && (
        <Txt kind="heading" weight="800" color={frame.ground.text} numberOfLines={2}>
          {listName}
        </Txt>
      )}
    </EmbedCard>
  );
}
