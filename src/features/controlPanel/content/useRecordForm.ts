import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type Id, isSameId } from "@/api/address";
import type { Look } from "@/api/lostAnswers";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";

const edited = createDrafts<{ id: Id } | null>("admin-edited", null);

type RecordFormOptions<Item, Values> = {
  /** Names the list and its form. */
  name: string;
  items: readonly Item[] | undefined;
  /** Without a record, what a new one begins with. */
  toValues: (item?: Item) => Values;
  /** The sentence that refuses what is incomplete. */
  findProblem: (values: Values) => string | false;
  /** Without an id it makes a new record. */
  save: (values: Values, id?: Id) => Promise<unknown>;
  /** Looks for a new record whose answer was lost. */
  recover: (values: Values) => Look<unknown>;
  words: { failed: string; published: string; updated: string };
};

/** The form that stands above a list, for a new record or for the one of the list that is being edited. */
export function useRecordForm<Item extends { id: Id }, Values extends object>(
  options: RecordFormOptions<Item, Values>,
) {
  const { name, items, toValues, findProblem, save, recover, words } = options;
  const { user } = useAuth();
  const [kept, setKept] = useDraft(edited, user?.id, name);
  // One that has been deleted leaves the form to a new record.
  const item = kept
    ? items
      ? items.find(({ id }) => isSameId(id, kept.id))
      : (kept as Item)
    : undefined;
  useEffect(() => {
    if (kept && !item) setKept(null);
  });
  const form = useForm<Values>({
    name,
    item: item?.id,
    stored: toValues(item),
    nowOrNever: true,
    save: (values) => save(values, item?.id),
    recover: item ? undefined : ({ values }) => recover(values),
  });
  const [told, setTold] = useState<{ error?: string; message?: string }>({});

  const { saved } = form;
  const seen = useRef(saved);
  const end = useEffectEvent(() => {
    setTold({ message: item ? words.updated : words.published });
    setKept(null);
  });
  useEffect(() => {
    // The same save shows again when its record is edited once more.
    if (saved && saved !== seen.current) end();
    seen.current = saved ?? seen.current;
  }, [saved]);

  const show = (next: Item | null) => {
    const open = () => {
      setTold({});
      setKept(next);
    };
    // What was typed for a new record waits until the edit is over.
    if (item) form.leave(open);
    else open();
  };
  return {
    ...form,
    item,
    open: show,
    cancel: () => show(null),
    submit() {
      const error = findProblem(form.values) || undefined;
      setTold({ error });
      if (!error) form.save();
    },
    /** For `AdminFeedback`. */
    banner: {
      error: told.error ?? (form.error ? errorText(form.error, words.failed) : undefined),
      message: told.message,
      onDismiss() {
        setTold({});
        form.forgetError();
      },
    },
  };
}
