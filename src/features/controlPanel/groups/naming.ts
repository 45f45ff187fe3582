/*
 * Holds what the editors of groups and of badges share: how a record becomes form values, how
 * these become the text that is sent, and the messages around saving.
 */
import type { Id } from "@/api/address";
import type { PickedImage } from "@/platform/images";

type Named = { id: Id; name?: string | null; description?: string | null };

const valuesOf = (item?: Named) => ({
  name: item?.name ?? "",
  description: item?.description ?? "",
  image: null as PickedImage | null,
});

export type NamedValues = ReturnType<typeof valuesOf>;

export const namingIn = ({ name, description }: NamedValues) => ({
  name: name.trim(),
  description: description.trim(),
});

/** What the editors of groups and of their badges have in common. */
export const namedEditor = (noun: "Group" | "Badge") => ({
  name: `admin-groups-${noun}`,
  valuesOf,
  // Gives false for a usable name. One of spaces only is refused, as trimming would leave nothing
  // to send.
  check: ({ name }: NamedValues) => !name.trim() && `${noun} name is required.`,
  done: (item?: Named) => `${noun} ${item ? "updated" : "created"}.`,
  failed: `Could not save this ${noun.toLowerCase()}.`,
});
