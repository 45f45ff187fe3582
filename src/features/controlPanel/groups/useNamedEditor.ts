/*
 * Builds a record editor for things with a name and a description, and adds a way to find out what
 * became of a save whose answer was lost. Callers bring the list, its query key and the requests;
 * the name check, the messages and the comparison with stored records come from here. `read` and
 * `queryKey` must stand for the same list, since what was known before is taken from the cache and
 * compared with a fresh read.
 */
import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { knownBefore, lookForChanged, lookForNew } from "@/api/lostAnswers";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { useRecordEditor } from "@/kit/admin/useRecordEditor";
import type { PickedImage } from "@/platform/images";

type Named = { id: Id; name?: string | null; description?: string | null };

type NamedEditorOptions<Item, Answer> = {
  noun: "Group" | "Badge";
  writes: Pick<AdminWrites, "tell" | "busy">;
  of?: Id;
  list?: readonly Item[];
  queryKey: QueryKey;
  read: () => Promise<Item[]>;
  /** Why it can't be sent, beside a missing name. */
  check?: (values: NamedValues, item?: Item) => string | false;
  save: (values: NamedValues, item?: Item) => Promise<Answer>;
  onSaved?: (answer: Answer, values: NamedValues) => void;
};

export type NamedValues = ReturnType<typeof valuesOf>;

const valuesOf = (item?: Named) => ({
  name: item?.name ?? "",
  description: item?.description ?? "",
  image: null as PickedImage | null,
});

export const namingIn = ({ name, description }: NamedValues) => ({
  name: name.trim(),
  description: description.trim(),
});

/**
 * Compares the trimmed text, since that is what was sent. A typed " Crew " with no description
 * matches a stored "Crew" whose description is null.
 */
const isSaved = (values: NamedValues) => (each: Named) => {
  const { name, description } = namingIn(values);
  return each.name === name && (each.description ?? "") === description;
};

/** The form for groups, and for the badges of one. */
export function useNamedEditor<Item extends Named & Answer, Answer>(
  options: NamedEditorOptions<Item, Answer>,
) {
  // `check` is taken out of `rest` because it's wrapped below. The others are named here as they
  // are used again.
  const { noun, queryKey, read, check, ...rest } = options;
  const client = useQueryClient();
  return useRecordEditor({
    ...rest,
    name: `admin-groups-${noun}`,
    read,
    // The same text for another group is another badge, also after a lost answer.
    valuesOf: (item) => ({ ...valuesOf(item), list: queryKey.join(" ") }),
    // The name comes first: the caller's own check runs only when there is one, and a caller
    // without a check gets false, which means nothing is wrong.
    check: (values, item) =>
      values.name.trim() ? (check?.(values, item) ?? false) : `${noun} name is required.`,
    recover: (values) =>
      lookForNew(knownBefore(client.getQueryState<Item[]>(queryKey)), read, isSaved(values)),
    // Another picture can't be told from the old one.
    recoverChange: (item, values) =>
      values.image ? undefined : lookForChanged(read, item.id, isSaved(values)),
    done: (item) => `${noun} ${item ? "updated" : "created"}.`,
    failed: `Could not save this ${noun.toLowerCase()}.`,
  });
}

export type NamedEditor<Item extends Named> = ReturnType<typeof useNamedEditor<Item, unknown>>;
