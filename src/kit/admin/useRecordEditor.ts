import { useEffect } from "react";
import { type Id, isSameId } from "@/api/address";
import type { Look } from "@/api/lostAnswers";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import type { AdminWrites } from "./useAdminWrites";

const opened = createDrafts<{ id: Id } | null>("admin-opened", null);

/** One of its texts is what people call it. */
type Listed = { id: Id; title?: string | null; name?: string | null; model?: string | null };

type RecordEditorOptions<Item extends Listed, Values extends object, Answer> = {
  name: string;
  writes: Pick<AdminWrites, "tell" | "busy">;
  /** What the records belong to, if not all are listed at once: an open one waits there until its list is back. */
  of?: Id;
  /**
   * All records as they are now: a form whose record is gone closes, unless something is typed in it. Nothing while they
   * aren't known, and where records are only made, such as messages.
   */
  list?: readonly Item[];
  /** Where the list comes in pages, the record may be on another one. */
  isPaged?: boolean;
  /** Reads the record's list anew before a change: the whole record is sent, and what others have changed in it has to stay. */
  read?: (item: Item) => Promise<readonly Item[]>;
  /** See `useForm`. */
  waits?: boolean;
  /** What the form begins with; for a new record without one. */
  valuesOf: (item?: Item) => Values;
  /** The sentence that refuses what can't be sent. */
  check: (values: Values, item?: Item) => string | false;
  save: (values: Values, item?: Item) => Promise<Answer>;
  /** Looks for a new record whose answer was lost. */
  recover?: (values: Values) => Look<Answer>;
  /** Looks whether a record has been changed. Nothing where its list can't tell. */
  recoverChange?: (item: Item, values: Values) => Look<Answer> | undefined;
  done: (item: Item | undefined, answer: Answer) => string;
  failed: string;
  onSaved?: (answer: Answer, values: Values) => void;
};

/** A panel's one form for new records and for those of its list. Which one is open is kept with what is typed. */
export function useRecordEditor<Item extends Listed, Values extends object, Answer>(
  options: RecordEditorOptions<Item, Values, Answer>,
) {
  const { name, writes, of = "", list, read, valuesOf, check, save, done, failed } = options;
  const { user } = useAuth();
  const place = `${name} ${of}`.trim();
  const [kept, setOpened] = useDraft(opened, user?.id, place);
  const close = (id?: Id) => setOpened((open) => (isSameId(open?.id, id) ? null : open));
  const listed = list?.find(({ id }) => isSameId(id, kept?.id));
  const item = listed ?? ((kept ?? undefined) as Item | undefined);
  const id = item?.id;
  const called = item?.title || item?.name || item?.model;
  const form = useForm<Values, Answer>({
    name,
    item: id,
    stored: valuesOf(item),
    nowOrNever: true,
    waits: options.waits,
    present:
      item &&
      read &&
      (async () => {
        const now = (await read(item)).find((each) => isSameId(each.id, id));
        // It may be on another page of the list.
        if (now) setOpened((open) => (isSameId(open?.id, now.id) ? now : open));
        return now && valuesOf(now);
      }),
    save: (values) => save(values, item),
    recover: ({ values }) =>
      // Only after the save the values are those that were sent.
      item ? async () => options.recoverChange?.(item, values)?.() : options.recover?.(values),
    onSuccess(answer, { values }, isDone) {
      if (isDone) close(id);
      writes.tell({ message: done(item, answer) });
      options.onSaved?.(answer, values);
    },
    onError(error) {
      // Under another record it would seem to be about that one: a notice with the name tells instead.
      if (draftOf(opened, user?.id, place)?.id === id) {
        writes.tell({ error: errorText(error, failed) });
      }
    },
    failureTitle: called ? `Not saved: ${called}` : failed,
  });
  const isGone = !!kept && !!list && !options.isPaged && !listed;
  useEffect(() => {
    if (isGone && !form.hasEdits) setOpened(null);
  }, [isGone, form.hasEdits, setOpened]);

  return {
    ...form,
    item,
    /** Also while the panel sends something else. */
    busy: writes.busy || form.isSaving,
    /** Another record, or none. Asks first if that would lose what was typed for the present one. */
    open(next: Item | null) {
      const go = () => {
        writes.tell({});
        setOpened(next);
      };
      if (item) form.leave(go);
      else go();
    },
    /** Closes the form of a record that has been deleted, if it is still the open one. */
    forget: close,
    submit() {
      const error = check(form.values, item);
      writes.tell(error ? { error } : {});
      if (!error) form.save();
    },
  };
}
