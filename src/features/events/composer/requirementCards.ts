import type { RequirementInput } from "@/api/groups/events";
import type { EventRequirement } from "@/api/records/events";

/** One requirement in the form. Switched off, it keeps its texts. */
export type RequirementCard = Pick<
  RequirementInput,
  "title" | "body" | "video_url" | "poster_url"
> & { on: boolean };

const kinds = ["video", "waiver", "rules"] as const;
type Kind = (typeof kinds)[number];
export type RequirementCards = Record<Kind, RequirementCard>;

const titles = {
  video: "How to find the venue",
  waiver: "Participant waiver",
  rules: "House rules",
};

function kindOf({ kind, signature_kind, needs_signature }: EventRequirement): Kind | undefined {
  if (kind === "video") return "video";
  if (signature_kind === "waiver") return "waiver";
  return needs_signature ? "rules" : undefined;
}

type Requirements = readonly EventRequirement[];

/** The one that the form shows, of several. */
const shownOf = (kind: Kind, stored: Requirements) =>
  stored.filter((each) => kindOf(each) === kind).at(-1);

const asStored = (requirement: EventRequirement): RequirementInput => ({
  kind: requirement.kind,
  title: requirement.title ?? "",
  body: requirement.body ?? "",
  video_url: requirement.video_url ?? "",
  poster_url: requirement.poster_url ?? "",
  needs_signature: !!requirement.needs_signature,
  signature_kind: requirement.signature_kind ?? "ack",
  sort_order: requirement.sort_order ?? 0,
});

const asNew = (kind: Kind): RequirementInput => ({
  kind,
  title: titles[kind],
  body: "",
  video_url: "",
  poster_url: "",
  needs_signature: kind !== "video",
  signature_kind: kind === "waiver" ? "waiver" : "ack",
  sort_order: kinds.indexOf(kind),
});

function cardOf(kind: Kind, stored: Requirements): RequirementCard {
  const shown = shownOf(kind, stored);
  const { title, body, video_url, poster_url } = shown ? asStored(shown) : asNew(kind);
  return { on: !!shown, title, body, video_url, poster_url };
}

export const requirementCards = (stored: Requirements = []): RequirementCards => ({
  video: cardOf("video", stored),
  waiver: cardOf("waiver", stored),
  rules: cardOf("rules", stored),
});

/** Nothing for a card that is switched off, or lacks what it is about. */
function fromCard(kind: Kind, card: RequirementCard, shown?: EventRequirement): RequirementInput[] {
  const subject = kind === "video" ? "video_url" : "body";
  // Stored with a title alone, it hasn't lost anything.
  const isWhole = card[subject].trim() || (shown && !shown[subject]?.trim());
  if (!card.on || !isWhole) return [];
  return [
    {
      // Guests would have to sign anew what becomes another kind of document.
      ...(shown ? asStored(shown) : asNew(kind)),
      title: card.title.trim() || titles[kind],
      body: card.body.trim(),
      video_url: card.video_url.trim(),
      poster_url: card.poster_url.trim(),
    },
  ];
}

/** The titles of the signed documents that a save would take away: switched off, or without a text. */
export const signaturesLost = (cards: RequirementCards, stored: Requirements = []) =>
  kinds.flatMap((kind) => {
    const shown = shownOf(kind, stored);
    const isLost = shown?.needs_signature && !fromCard(kind, cards[kind], shown).length;
    return isLost ? shown.title || titles[kind] : [];
  });

/** A save replaces the whole list, so what the form doesn't show goes back as it came, each in its old place. */
export function requirementInputs(cards: RequirementCards, stored: Requirements = []) {
  const kept = stored.flatMap((each) => {
    const kind = kinds.find((one) => shownOf(one, stored) === each);
    return kind ? fromCard(kind, cards[kind], each) : asStored(each);
  });
  const added = kinds.flatMap((kind) => (shownOf(kind, stored) ? [] : fromCard(kind, cards[kind])));
  return [...kept, ...added].sort((one, other) => one.sort_order - other.sort_order);
}
