import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { Keyboard } from "react-native";
import type { Id } from "@/api/address";
import { refreshAll } from "@/api/cache";
import { isShut } from "@/api/client";
import { currentSession } from "@/api/session";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { isSame } from "@/lib/isSame";
import { createStore, useStore } from "@/lib/store";
import { confirmAction } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { Overtaken, overPresent } from "./overPresent";
import { useAuth } from "./session";

type Sent<Values> = { values: Values; edits: Partial<Values> };
type WriteOptions<Values, Answer> = Parameters<typeof useWrite<Sent<Values>, Answer>>[0];

type FormOptions<Values, Answer> = Pick<
  WriteOptions<Values, Answer>,
  "name" | "recover" | "nowOrNever" | "failureTitle"
> & {
  /** The form is done unless something has been typed since the press. */
  onSuccess?: (answer: Answer, sent: Sent<Values>, isDone: boolean) => void;
  /** For a form that tells of its failures by itself. */
  onError?: (error: Error) => void;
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
/** The fields that have been edited. */
const drafts = createDrafts("form", nothing);
/** What was stored in those fields when their edits began. Drafts of former versions have none. */
const bases = createDrafts("form-basis", nothing);

/** Closes each open form of its record, also one that was opened again during the save. */
const lastSave = createStore<{ by: string; answer: unknown } | undefined>(undefined);

const changesFrom = <Values extends object>(stored: Values, draft: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(draft).filter(([field, value]) => !isSame(stored[field as keyof Values], value)),
  ) as Partial<Values>;

/** Only the fields that are in `part`, too. */
const sameFieldsOf = <Values extends object>(values: Values, part: Partial<Values>) =>
  Object.fromEntries(
    Object.keys(part).map((field) => [field, values[field as keyof Values]]),
  ) as Partial<Values>;

const asTyped = (text: string) => text;
const isEmpty = (edits: object) => !Object.keys(edits).length;

/**
 * A form over a stored record. Only what has been edited is kept, by user and record, until it is saved or discarded: a
 * read that comes meanwhile changes the rest. What an edit began on is kept with it, to tell what others have changed
 * since. `FormSheet` shows the form in a sheet, `useFormPage` makes a page of it.
 */
export function useForm<Values extends object, Answer = unknown>(
  options: FormOptions<Values, Answer>,
) {
  const { name, item, stored, save, present, onError } = options;
  const { failureTitle = onError ? undefined : "Could not save your changes" } = options;
  const client = useQueryClient();
  const { user } = useAuth();
  const record = `${name} ${item ?? "new"}`;
  const [draft, setDraft] = useDraft<Partial<Values>>(drafts, user?.id, record);
  const [basis, setBasis] = useDraft<Partial<Values>>(bases, user?.id, record);
  const forget = () => {
    setDraft(nothing);
    setBasis(nothing);
  };
  const edits = changesFrom(stored, draft);
  const hasEdits = !isEmpty(edits);
  const values: Values = { ...stored, ...draft };

  const by = `${user?.id} ${record}`;
  const last = useStore(lastSave);
  const [lastBefore] = useState(last);

  /** By record. Also after a refusal, which is forgotten with its input: some of it may be stored. */
  const lastSent = useRef<Record<string, Partial<Values>>>({});
  const saving = useWrite<Sent<Values>, Answer>({
    ...options,
    item: item ?? "new",
    failureTitle,
    async mutationFn(sent) {
      const session = currentSession();
      if (present) {
        // What is shown may be older than what was sent from here last.
        const known = [
          { ...stored, ...basis },
          lastSent.current[record] ?? saving.input?.edits ?? {},
        ];
        Object.assign(
          sent.values,
          await overPresent(() => present(sent.values), sent.edits, known),
        );
        lastSent.current[record] = sent.edits;
      }
      return save(sent.values, sent.edits, (part) => {
        // Logging out has forgotten the drafts.
        if (session.isOver()) return;
        Object.assign(sent.values, part);
        // The record is between two states now, so the form stays as it was sent, and what is stored is partly its own.
        setDraft((now) => ({ ...sent.values, ...now, ...part }));
        setBasis(nothing);
      });
    },
    onSuccess(answer, sent) {
      const now = draftOf<Partial<Values>>(drafts, user?.id, record);
      const isDone = isEmpty(changesFrom(sent.values, now));
      if (isDone) {
        forget();
        lastSave.set(() => ({ by, answer }));
      } else {
        // What has been typed since goes on from what was sent.
        setBasis((was) => ({ ...was, ...sent.edits }));
      }
      options.onSuccess?.(answer, sent, isDone);
      refreshAll(client);
    },
    onError(error, { edits }) {
      if (error instanceof Overtaken) {
        // Whoever saves again has been told.
        setBasis((was) => ({ ...was, ...sameFieldsOf(error.now as Values, edits) }));
      }
      onError?.(error);
    },
    isTold: !!onError,
  });
  const isSaving = saving.isPending;
  // What is changed while a new record is being made would make a second one. The fields say so by themselves.
  const isLocked = isSaving && (item === undefined || !!options.waits);

  // Or what equals the record today would be an edit once the record changes.
  const isSpent = !isSaving && !hasEdits && !isEmpty(draft);
  useEffect(() => {
    if (isSpent) forget();
  });

  /** Sets some fields, or those that a function changes in the whole form. */
  const edit = (part: Partial<Values> | ((values: Values) => Values)) => {
    if (isLocked) return;
    // What others have changed or deleted holds until the next save.
    if (!(saving.error instanceof Overtaken || isShut(saving.error))) saving.forgetRefusal();
    const shown = { ...stored, ...draftOf<Partial<Values>>(drafts, user?.id, record) };
    const changes = typeof part === "function" ? changesFrom(shown, part(shown)) : part;
    // A field that is edited already keeps what its edit began on, whatever has been read since.
    setBasis((was) => ({ ...sameFieldsOf(stored, changes), ...was }));
    setDraft((now) => ({ ...now, ...changes }));
  };
  const set = (field: keyof Values, value: unknown) => edit({ [field]: value } as Partial<Values>);
  const discard = () => {
    forget();
    saving.forgetError();
  };
  const isAsking = useRef(false);

  return {
    values,
    hasEdits,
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
      saving.write({ values: { ...values }, edits });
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
    leave(close: () => void) {
      if (isSaving || !hasEdits) return close();
      // However often the back key is pressed, one question is enough.
      if (isAsking.current) return;
      isAsking.current = true;
      const stay = () => {
        isAsking.current = false;
      };
      const discardAndClose = () => {
        stay();
        discard();
        close();
      };
      const fate = options.tellStored?.(values) ?? "They have not been saved.";
      confirmAction("Discard changes?", fate, discardAndClose, {
        confirmLabel: "Discard",
        destructive: true,
        onCancel: stay,
      });
    },
  };
}

/** What `FormSheet` and `useFormPage` need of a form, whatever its fields are. */
export type AnyForm<Answer = unknown> = Pick<
  ReturnType<typeof useForm<object, Answer>>,
  "hasEdits" | "save" | "isSaving" | "isLocked" | "saved" | "error" | "leave"
>;

type FieldsWith<Kind, Values> = {
  [Name in keyof Values]-?: Values[Name] extends Kind ? Name : never;
}[keyof Values];
