/*
 * Finds the card of a message with embedOf and rebuilds its data through one reader with a rule
 * for each listed field. A message without card data gives a falsy result, which callers must
 * check before they render.
 */
import type { ChallengeCardEmbed, LinkShareEmbed } from "@/api/records/embeds";
import type { Message } from "@/api/records/messages";
import { ownPicture } from "@/kit/chart/jackets";
import { type Embed, embedOf } from "@/kit/embeds/embedOf";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord } from "@/lib/records";

/**
 * One reader serves whichever card embedOf finds, so its keys come from both shapes joined.
 */
type AnyCard = ChallengeCardEmbed & LinkShareEmbed;

const clean = recordReader<AnyCard>({
  kind: text,
  path: text,
  chartPath: text,
  mode: text,
  grade: text,
  jacketUrl: ownPicture,
  previewImage: ownPicture,
  storyMediaUrl: ownPicture,
  storyOwnerId: text,
});

/** The card that a message carries. Messages come from people, and their cards may hold anything. */
export function readEmbed(message: Message) {
  const embed = embedOf(message);
  const data = asRecord(embed?.data as AnyCard | undefined);
  // Only the data is replaced; the other fields of the embed stay as embedOf gave them.
  return data && ({ ...embed, data: clean(data) } as Embed);
}
