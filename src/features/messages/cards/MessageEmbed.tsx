/*
 * Picks the card for a message's embed by its kind and passes the bubble's props on unchanged.
 */
import type { Embed } from "@/kit/embeds/embedOf";
import { ChallengeCard } from "./ChallengeCard";
import type { CardProps } from "./EmbedCard";
import { LinkShareCard } from "./LinkShareCard";
import { ListShareCard } from "./ListShareCard";
import { NoteThreadCard } from "./NoteThreadCard";
import { SessionShareCard } from "./SessionShareCard";

export function MessageEmbed({ embed, ...rest }: CardProps<Embed>) {
  // Each case narrows `embed.data` to the type its card takes. There is no default, so a kind
  // added to `Embed` needs a case here, or nothing is returned for it.
  switch (embed.kind) {
    case "share":
      return <SessionShareCard {...rest} embed={embed.data} />;
    case "challenge_card":
      return <ChallengeCard {...rest} embed={embed.data} />;
    case "list_share":
      return <ListShareCard {...rest} embed={embed.data} />;
    case "link_share":
      return <LinkShareCard {...rest} embed={embed.data} />;
    case "note_thread":
      return <NoteThreadCard {...rest} embed={embed.data} />;
  }
}
