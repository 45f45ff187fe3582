import type { WaiverSignature } from "@/api/groups/events";
import type { CommunityEvent, EventRequirement } from "@/api/records/events";

export const orderedRequirements = ({ requirements = [] }: CommunityEvent) =>
  [...requirements].sort(
    (one, other) => (one.sort_order ?? 0) - (other.sort_order ?? 0) || one.id - other.id,
  );

/** What a guest agrees to. */
export const wordsOf = ({ title, body }: EventRequirement) => `${title}\n${body}`;

type Requirements = readonly EventRequirement[];
type Signed = readonly number[];

export const isLeftToSign = (signed: Signed) => (requirement: EventRequirement) =>
  !!requirement.needs_signature && !signed.includes(requirement.id);

/** Whoever has signed something goes on with the next one; everybody else starts at the beginning. */
export function openingStep(requirements: Requirements, signed: Signed) {
  const hasBegun = requirements.some(
    ({ needs_signature, id }) => needs_signature && signed.includes(id),
  );
  if (!hasBegun) return 0;
  const next = requirements.findIndex(isLeftToSign(signed));
  return next < 0 ? requirements.length : next;
}

/** Where a guest is. Once the host has taken out what was open, they go on as if they had just come. */
export function stepOf(requirements: Requirements, signed: Signed, open: number | undefined) {
  if (open === undefined) return requirements.length;
  const step = requirements.findIndex(({ id }) => id === open);
  return step < 0 ? openingStep(requirements, signed) : step;
}

export type WaiverForm = Omit<WaiverSignature, "agree">;

/** What a guest types. It belongs to nobody else, so it lasts as long as the event's page and is written down nowhere. */
export type Typed = { waiver: WaiverForm; name: string };

export const nothingTyped: Typed = {
  waiver: {
    signed_name: "",
    date_of_birth: "",
    address: "",
    email: "",
    emergency_name: "",
    emergency_relationship: "",
    emergency_phone: "",
  },
  name: "",
};

export function waiverValid({ date_of_birth, email, ...texts }: WaiverForm) {
  return (
    Object.values(texts).every((text) => text.trim()) &&
    /^\d{4}-\d\d-\d\d$/.test(date_of_birth.trim()) &&
    /^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(email.trim())
  );
}
