/*
 * Draws a shared note as a card with up to six lines of its text and its owner below.
 */
import type { NoteThreadEmbed } from "@/api/records/embeds";
import { authorName } from "@/kit/people/authorName";
import { Txt } from "@/ui/Txt";
import { type CardProps, EmbedCard } from "./EmbedCard";

export function NoteThreadCard({ embed, ...frame }: CardProps<NoteThreadEmbed>) {
  const { noteKind, noteText, ownerUsername } = embed;
  // No `onPress` is given, so the card opens nothing, but a long press still arrives through
  // `frame`.
  return (
    <EmbedCard
      {...frame}
      kind="📝 Note"
      tag={noteKind}
      footer={ownerUsername && `by ${authorName(ownerUsername)}`}
    >
      {!!noteText && (
        <Txt kind="label" weight="500" color={frame.ground.text} numberOfLines={6}>
          {noteText}
        </Txt>
      )}
    </EmbedCard>
  );
}
