import { replaceEqualDeep } from "@tanstack/react-query";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { confirmAction } from "@/ui/dialogs";
import { useWrite } from "@/ui/useWrite";
import { useAuth } from "./session";

type Edits<Values> = Partial<Values>;
type Sent<Values> = { values: Values; edits: Edits<Values> };
type WriteOptions<Values, Answer> = Parameters<typeof useWrite<Sent<Values>, Answer>>[0];

type FormOptions<Values, Answer> = Omit<
  WriteOptions<Values, Answer>,
  "mutationFn" | "item" | "queued" | "secret"
> & {
  /** The record's id; none for a new one. */
  item?: string | number;
  /** The record as it is stored, or what a new one begins with. */
  stored: Values;
  /** Gets the whole form, and what has been changed in it. */
  save: (values: Values, edits: Edits<Values>) => Promise<Answer>;
};

const drafts = createDrafts<Record<string, unknown>>("form", {});

const isSame = (a: unknown, b: unknown) => replaceEqualDeep(a, b) === a;

/** The fields that differ from those of another version. */
const changesFrom = <Values extends object>(edits: Edits<Values>, other: Edits<Values>) =>
  Object.fromEntries(
    Object.entries(edits).filter(([field, value]) => !isSame(other[field as keyof Values], value)),
  ) as Edits<Values>;

/**
 * A form over a stored record. Only the edits are kept, by user and record: a read that comes meanwhile changes what
 * hasn't been touched, and nothing typed is lost by closing the form or by a failed save.
 */
export function useForm<Values extends object, Answer = unknown>(
  options: FormOptions<Values, Answer>,
) {
  const { name, item, stored, save, onSuccess, ...write } = options;
  const { user } = useAuth();
  const by = `${name} ${item ?? "new"}`;
  const [draft, setDraft] = useDraft(drafts, user?.id, by);
  const edits = changesFrom(draft as Edits<Values>, stored);
  const values: Values = { ...stored, ...edits };
  const saving = useWrite<Sent<Values>, Answer>({
    ...write,
    name,
    item: item ?? "new",
    mutationFn: (sent) => save(sent.values, sent.edits),
    onSuccess(answer, sent) {
      onSuccess?.(answer, sent);
      // What has been changed since it was sent is still to be saved.
      setDraft((now) => changesFrom<Record<string, unknown>>(now, sent.values as never));
    },
  });

  const edit = (change: Edits<Values>) => setDraft((now) => ({ ...now, ...change }));
  const discard = () => {
    setDraft(() => drafts.empty);
    saving.forgetError();
  };
  /** Also right in callbacks of an earlier drawing. */
  const hasEdits = () =>
    Object.keys(changesFrom(draftOf(drafts, user?.id, by) as Edits<Values>, stored)).length > 0;

  return {
    values,
    edits,
    hasEdits,
    edit,
    /** For a `Field`: <Field label="Title" {...bind("title")} /> */
    bind: <Name extends FieldsWith<string, Values>>(field: Name) => ({
      value: values[field] as string,
      onChangeText: (text: string) => edit({ [field]: text } as Edits<Values>),
    }),
    /** `onDone` isn't called if the form has been left meanwhile. */
    save: (onDone?: (answer: Answer) => void) => saving.write({ values, edits }, onDone),
    discard,
    isSaving: saving.isPending,
    error: saving.error,
    isUnconfirmed: saving.isUnconfirmed,
    /** Closes the form; with unsaved changes it asks first. */
    leave(close: () => void, message = "Your changes have not been saved.") {
      if (saving.isPending || !hasEdits()) return close();
      const discardAndClose = () => {
        discard();
        close();
      };
      confirmAction("Discard changes?", message, discardAndClose, {
        confirmLabel: "Discard",
        destructive: true,
      });
    },
  };
}

type FieldsWith<Kind, Values> = {
  [Name in keyof Values]-?: Values[Name] extends Kind ? Name : never;
}[keyof Values];
