import { type QueryFilters, useQueryClient } from "@tanstack/react-query";
import { useEffect } from "react";
import { type Id, isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import { type Look, lookForChanged, lookForNew } from "@/api/lostAnswers";
import { createDrafts, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { hasTaken } from "@/lib/isSame";
import { cutText } from "@/lib/labels";
import { toast } from "@/platform/toast";
import { useAuth } from "@/shell/session";
import { forgetEdits, useForm } from "@/shell/useForm";
import { notifyFailure } from "@/ui/dialogs";
import { takeOff } from "./asShown";
import type { AdminWrites } from "./useAdminWrites";
import { useClosedUntouched } from "./useClosedUntouched";

const opened = createDrafts<{ id: Id } | null>("admin-opened", null);

/** One of its texts is what people call it. */
export type Listed = { id: Id; title?: string | null; name?: string | null; model?: string | null };

type Change<Item> = (items: readonly Item[]) => readonly Item[];

/** Where a panel's records are. */
type Records<Item, Values> = {
  /** All of them as they are now: a form whose record is gone closes, unless something is typed in it. */
  list?: readonly Item[];
  /** Where the list comes in pages, the record may be on another one. */
  isPaged?: boolean;
  /** New ones show at once, too, at the end: something is chosen by them, or depends on their number. */
  addsNew?: boolean;
  /** The query that lists them: what has been saved or deleted shows there at once. */
  query: QueryFilters;
  /** Changes them in the query's answer, if that isn't the list itself. */
  within?: (answer: never, change: Change<Item>) => unknown;
  /** Reads them anew before a change: the whole record is sent, and what others have changed in it has to stay. */
  read: (item?: Item) => Promise<readonly Item[]>;
  /** What is sent of a form, as the record holds it. New pictures are left out, as the service names them. */
  fieldsOf: (values: Values) => Partial<Item>;
  /** What two forms are compared by, if it isn't all of that. */
  inputOf?: (values: Values) => unknown;
};

type RecordEditorOptions<Item extends Listed, Values extends object, Answer> = {
  name: string;
  writes: Pick<AdminWrites, "tell" | "busy">;
  /** What the records belong to, if not all are listed at once: an open one waits there until its list is back. */
  of?: Id;
  /** None where records are only made, such as messages. */
  records?: Records<Item, Values>;
  /** See `useForm`. */
  waits?: boolean;
  /** What the form begins with; for a new record without one. */
  valuesOf: (item?: Item) => Values;
  /** The sentence that refuses what can't be sent. */
  check: (values: Values, item?: Item) => string | false;
  save: (values: Values, item?: Item) => Promise<Answer>;
  /** Looks for a new record whose answer was lost, if it has a better way than to compare all that was sent. */
  recover?: (values: Values) => Look<unknown>;
  /** The same for a record that has been changed. */
  recoverChange?: (item: Item, values: Values) => Look<unknown>;
  done: (item: Item | undefined, answer: Answer) => string;
  failed: string;
  onSaved?: (answer: Answer, values: Values) => void;
};

/** A panel's one form for new records and for those of its list. Which one is open is kept with what is typed. */
export function useRecordEditor<Item extends Listed, Values extends object, Answer>(
  options: RecordEditorOptions<Item, Values, Answer>,
) {
  const { name, writes, of = "", records, valuesOf, check, save, done, failed } = options;
  const client = useQueryClient();
  const { user } = useAuth();
  const place = `${name} ${of}`.trim();
  const [kept, setOpened] = useDraft(opened, user?.id, place);
  const close = (id?: Id) => setOpened((open) => (isSameId(open?.id, id) ? null : open));
  const listed = records?.list?.find(({ id }) => isSameId(id, kept?.id));
  const item = listed ?? ((kept ?? undefined) as Item | undefined);
  const id = item?.id;
  const called = item?.title || item?.name || item?.model;

  /** Shows what was done without waiting for the next read. */
  const change = (by: Change<Item>) =>
    records &&
    changeCached(client, records.query, (answer) =>
      records.within ? records.within(answer as never, by) : by(answer as readonly Item[]),
    );
  const changeOne = (changed: Id, fields: Partial<Item>) =>
    change((items) =>
      items.map((each) => (isSameId(each.id, changed) ? { ...each, ...fields } : each)),
    );

  /** Looks for what was sent if its answer is lost. A picture that is all that was changed can't be told from the old one. */
  function lookFor({ values, edits }: { values: Values; edits: Partial<Values> }) {
    if (item && options.recoverChange) return options.recoverChange(item, values);
    if (!item && options.recover) return options.recover(values);
    if (!records) return undefined;
    const { list, query, read, fieldsOf, inputOf = fieldsOf } = records;
    const isSaved = (each: Item) => hasTaken(valuesOf(each), item ? edits : values, inputOf);
    if (item) {
      const look = lookForChanged(() => read(item), item.id, isSaved);
      return async () => (isSaved(item) ? undefined : look());
    }
    // It may lack what was sent a moment ago.
    const isOld = client
      .getQueryCache()
      .findAll(query)
      .some(({ state }) => state.isInvalidated);
    return lookForNew(isOld ? undefined : list, read, isSaved);
  }

  const form = useForm<Values, Answer>({
    name,
    item: id,
    stored: valuesOf(item),
    nowOrNever: true,
    waits: options.waits,
    inputOf: records?.inputOf ?? records?.fieldsOf,
    present:
      item &&
      records &&
      (async () => {
        const now = (await records.read(item)).find((each) => isSameId(each.id, id));
        if (!now) return undefined;
        // It may be on another page of the list.
        setOpened((open) => (isSameId(open?.id, now.id) ? now : open));
        changeOne(now.id, now);
        return valuesOf(now);
      }),
    save: (values) => save(values, item),
    // The same text for something else makes another record, also after a lost answer.
    identity: (sent) => [of, sent],
    // Only after the save the values are those that were sent.
    recover: (sent) => lookFor(sent) as Look<Answer> | undefined,
    onSuccess(answer, { values }, isDone, isHere) {
      const fields = records?.fieldsOf(values);
      if (isDone) close(id);
      // What has been typed since goes on from what was saved.
      else setOpened((open) => (open && isSameId(open.id, id) ? { ...open, ...fields } : open));
      if (id !== undefined && fields) changeOne(id, fields);
      const made = records?.addsNew && !item && (answer as Partial<Item> | null)?.id;
      if (made) {
        const isMade = (each: Item) => isSameId(each.id, made);
        change((items) =>
          items.some(isMade) ? items : [...items, { id: made, ...fields } as Item],
        );
      }
      const message = done(item, answer);
      // Below another form, or below what was typed since, it would seem to be about that.
      if (isDone && isHere) writes.tell({ message });
      else toast(called ? `${cutText(called, 40)}: ${message}` : message);
      options.onSaved?.(answer, values);
    },
    onError(error, isHere) {
      if (isHere) writes.tell({ error: errorText(error, failed) });
      else notifyFailure(called ? `Not saved: ${called}` : failed, error);
    },
  });

  useClosedUntouched(form, () => setOpened(null));

  const isGone = !!kept && !!records?.list && !records.isPaged && !listed;
  useEffect(() => {
    if (isGone && !form.hasEdits) setOpened(null);
  }, [isGone, form.hasEdits, setOpened]);

  return {
    ...form,
    /** Of the write that saves a record, beside the record's id. */
    name,
    item,
    /** Also while the panel sends something else. */
    busy: writes.busy || form.isSaving,
    /** The banner is about what goes. */
    leave: (end: () => void, loss?: string) =>
      form.leave(() => {
        writes.tell({});
        end();
      }, loss),
    /** Another record, or none: that discards what was typed, and asks first. */
    open(next: Item | null) {
      const go = () => {
        writes.tell({});
        setOpened(next);
      };
      if (item && !next) form.leave(go);
      else go();
    },
    submit() {
      const error = check(form.values, item);
      writes.tell(error ? { error } : {});
      if (!error) form.save();
    },
    changeOne,
    /**
     * For `run` of `useAdminWrites`: deletes a record of the list, and closes its form. `tell` has what must not have been
     * changed meanwhile, if it is more than the form shows.
     */
    remove: (shown: Item, send: (id: Id) => Promise<unknown>, tell?: (each: Item) => unknown) => ({
      ...takeOff(shown, {
        read: async () => (await records?.read(shown)) ?? [],
        tell: tell ?? ((each) => records?.fieldsOf(valuesOf(each))),
        send,
      }),
      onSuccess() {
        forgetEdits(user?.id, name, shown.id);
        close(shown.id);
        change((items) => items.filter(({ id }) => !isSameId(id, shown.id)));
      },
    }),
  };
}

export type RecordEditor<Item extends Listed, Values extends object = object> = ReturnType<
  typeof useRecordEditor<Item, Values, unknown>
>;
