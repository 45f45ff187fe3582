import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useState } from "react";
import { Keyboard } from "react-native";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { readFirst, refusal } from "@/api/lostAnswers";
import { changeDraft, createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { isSame } from "@/lib/isSame";
import { createStore, useStore } from "@/lib/store";
import { confirmAction } from "@/ui/dialogs";
import { useIsHere } from "@/ui/InFront";
import {
  changesFrom,
  type Edits,
  Overtaken,
  overPresent,
  stillEdited,
  typedSince,
  valuesIn,
  withChanges,
  withSent,
} from "./edits";
import { useAuth } from "./session";
import { useMake } from "./useMake";

type Sent<Values> = { values: Values; edits: Partial<Values> };
type WriteOptions<Values, Answer> = Parameters<typeof useMake<Sent<Values>, Answer>>[0];

type FormOptions<Values, Answer> = Pick<
  WriteOptions<Values, Answer>,
  "name" | "identity" | "recover" | "nowOrNever" | "failureTitle" | "settledBy"
> & {
  /** The form is done unless something has been typed since the press. */
  onSuccess?: (answer: Answer, sent: Sent<Values>, isDone: boolean, isHere: boolean) => void;
  /** For a form that tells of its failures by itself, also when it isn't here any more. */
  onError?: (error: Error, isHere: boolean) => void;
  /** The record's id; none for a new one, whose `name` then tells what it belongs to: "add-pass 5". */
  item?: Id;
  /**
   * The record as it is stored, or what a new one begins with. Edits are kept in a file, so they are plain data without
   * secrets, and the form gets another `name` once its fields change their kind.
   */
  stored: Values;
  /**
   * Reads the record as it is now, for a save that replaces all of it: what others have changed stays. Where they have
   * changed what was edited here, the first save is refused, and tells so. Gets the whole form.
   */
  present?: (values: Values) => Promise<Values | undefined>;
  /** What is sent for a form. Two values of a field are the same if the same is sent for both: "12" and "12.00". */
  inputOf?: (values: Values) => unknown;
  /** For edits that a second save would make once more, such as additions to a list: nothing is typed during a save. */
  waits?: boolean;
  /** For a save of several requests: what is stored if the rest is discarded now. */
  tellStored?: (values: Values) => string | undefined;
  /**
   * Gets the whole form, and what has been changed in it. A save of several requests notes with `keep` what is done by
   * now: after a failure the next one finds it among the values.
   */
  save: (
    values: Values,
    edits: Partial<Values>,
    keep: (part: Partial<Values>) => void,
  ) => Promise<Answer>;
};

// For the fields of any form.
const nothing = {} as never;
const drafts = createDrafts("edits", nothing);
const recordOf = (name: string, item: Id = "new") => `${name} ${item}`;

/** For a record that is deleted. */
export const forgetEdits = (author: unknown, name: string, item: Id) =>
  changeDraft(drafts, [author, recordOf(name, item)], () => nothing);

/** Closes each open form of its record, also one that was opened again during the save. */
const lastSave = createStore<{ by: string; answer: unknown } | undefined>(undefined);

const asTyped = (text: string) => text;
const isEmpty = (edits: object) => !Object.keys(edits).length;

/**
 * A form over a stored record. Only what has been edited is kept, by user and record, until it is saved or discarded: a
 * read that comes meanwhile changes the rest. `edits.ts` has the rules. `FormSheet` shows the form in a sheet,
 * `useFormPage` makes a page of it.
 */
export function useForm<Values extends object, Answer = unknown>(
  options: FormOptions<Values, Answer>,
) {
  const { name, item, stored, save, present, inputOf, onError } = options;
  const { failureTitle = onError ? undefined : "Could not save your changes" } = options;
  const client = useQueryClient();
  const { user } = useAuth();
  const record = recordOf(name, item);
  const isNew = item === undefined && !present;
  const [edits, setEdits] = useDraft<Edits<Values>>(drafts, user?.id, record);
  const left = isNew ? edits : stillEdited(edits, stored, inputOf);
  const values: Values = { ...stored, ...valuesIn(edits) };
  const edited = Object.keys(changesFrom(stored, values));
  const hasEdits = edited.length > 0;

  const by = `${user?.id} ${record}`;
  const last = useStore(lastSave);
  const [lastBefore] = useState(last);

  const isHere = useIsHere(record);

  const saving = useMake<Sent<Values>, Answer>({
    ...options,
    item: item ?? "new",
    isNew: () => isNew,
    failureTitle,
    async mutationFn(sent) {
      if (present) {
        const now = await readFirst(() => present(sent.values));
        if (!now) throw refusal("This has been deleted meanwhile, so nothing was saved.", 410);
        const over = overPresent(left, now, inputOf);
        let { isOvertaken } = over;
        // Whoever saves again has been told, also of what they have typed since the press.
        setEdits((typed) => {
          const since = overPresent(typed, now, inputOf);
          if (since.isOvertaken) isOvertaken = true;
          return since.edits;
        });
        if (isOvertaken) throw new Overtaken();
        Object.assign(sent.edits, valuesIn(over.edits));
        Object.assign(sent.values, now, sent.edits);
      }
      if (!isNew) setEdits((typed) => withSent(typed, sent.edits));
      return save(sent.values, sent.edits, (part) => {
        Object.assign(sent.values, part);
        setEdits((typed) =>
          withChanges(
            typed,
            stored,
            isNew ? { ...sent.values, ...valuesIn(typed), ...part } : part,
          ),
        );
      });
    },
    onSuccess(answer, sent) {
      setEdits((typed) => typedSince(typed, sent.values));
      const isDone = draftOf(drafts, user?.id, record) === nothing;
      if (isDone) lastSave.set(() => ({ by, answer }));
      options.onSuccess?.(answer, sent, isDone, isHere());
      refreshAll(client, { marksOnly: !!options.settledBy });
    },
    onError: (error) => onError?.(error, isHere()),
  });
  const isSaving = saving.isPending;
  // What is changed while a new record is being made would make a second one. The fields say so by themselves.
  const isLocked = isSaving && (item === undefined || !!options.waits);

  // What equals the record today would be an edit once the record changes. A new one keeps all that was chosen for it.
  const isSpent = isNew ? !hasEdits && !isEmpty(edits) : !isSame(left, edits);
  useEffect(() => {
    if (!isSpent || isSaving) return;
    // Whoever empties it by hand has seen how it went, as after `discard`.
    if (isNew) saving.forgetPress();
    setEdits((typed) => stillEdited(typed, stored, inputOf));
  });

  /** Sets some fields, or those that a function changes in the whole form. */
  const edit = (part: Partial<Values> | ((values: Values) => Values)) => {
    if (isLocked) return;
    saving.edited();
    setEdits((typed) => {
      const shown = { ...stored, ...valuesIn(typed) };
      const changes = typeof part === "function" ? changesFrom(shown, part(shown)) : part;
      return withChanges(typed, stored, changes);
    });
  };
  const set = (field: keyof Values, value: unknown) => edit({ [field]: value } as Partial<Values>);
  const discard = () => {
    setEdits(nothing);
    saving.forgetError();
    saving.forgetPress();
  };

  return {
    values,
    isNew,
    edited,
    hasEdits,
    /** Whether a save is due although nothing is edited: something else was sent for what is back at its stored value. */
    isDue: !hasEdits && !isEmpty(left),
    edit,
    /** <Field label="Title" {...form.bind("title")} />, also with a function that corrects what is typed. */
    bind: (field: FieldsWith<string, Values>, correct = asTyped) => ({
      value: values[field] as string,
      onChangeText: (text: string) => set(field, correct(text)),
      editable: !isLocked,
    }),
    /** <Select label="Kind" options={kinds} {...form.choose("kind")} />, as well as `Segments`, `Stepper` … */
    choose: <Name extends keyof Values>(field: Name) => ({
      value: values[field],
      onChange: (value: Values[Name]) => set(field, value),
      disabled: isLocked,
    }),
    /** <SwitchRow label="Public" {...form.toggle("isPublic")} /> */
    toggle: (field: FieldsWith<boolean, Values>) => ({
      on: values[field] as boolean,
      onChange: (on: boolean) => set(field, on),
      disabled: isLocked,
    }),
    save() {
      Keyboard.dismiss();
      saving.write({ values: { ...values }, edits: valuesIn(left) });
    },
    isSaving,
    isLocked,
    /** Set once everything is saved, and the form may close. */
    saved: last !== lastBefore && last?.by === by ? (last as { answer: Answer }) : undefined,
    error: saving.error,
    /** What the last save has sent. It lives as long as the error. */
    sent: saving.input?.values,
    forgetError: saving.forgetError,
    discard,
    /** Closes the form, and asks first if that would lose something. A save that is under way may need the edits again. */
    leave(close: () => void, loss = "They have not been saved.") {
      if (isSaving || !hasEdits) return close();
      const discardAndClose = () => {
        discard();
        close();
      };
      const perhaps = saving.isUnconfirmed ? saving.error?.message : undefined;
      const fate = options.tellStored?.(values) ?? perhaps ?? loss;
      confirmAction("Discard changes?", fate, discardAndClose, {
        confirmLabel: "Discard",
        destructive: true,
      });
    },
  };
}

/** What `FormSheet` and `useFormPage` need of a form, whatever its fields are. */
export type AnyForm<Answer = unknown> = Pick<
  ReturnType<typeof useForm<object, Answer>>,
  "isNew" | "edited" | "hasEdits" | "save" | "isSaving" | "isLocked" | "saved" | "error" | "leave"
>;

type FieldsWith<Kind, Values> = {
  [Name in keyof Values]-?: Values[Name] extends Kind ? Name : never;
}[keyof Values];
