import { useQueryClient } from "@tanstack/react-query";
import { useEffect, useRef } from "react";
import { type Look, lookWhether, refusal, Unconfirmed } from "@/api/lostAnswers";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { useClosedUntouched } from "@/kit/admin/useClosedUntouched";
import { createDrafts, draftOf, useDraft } from "@/lib/drafts";
import { errorText } from "@/lib/errors";
import { hasTaken } from "@/lib/isSame";
import { toast } from "@/platform/toast";
import { useEarlierEdits } from "@/shell/EarlierEdits";
import { useAuth } from "@/shell/session";
import { useForm } from "@/shell/useForm";
import { notifyFailure } from "@/ui/dialogs";
import { useInSight } from "@/ui/useInSight";
import { markChanged } from "./queries";

/** What a form began with. The month behind it may change, the date of an entry may not. */
const opened = createDrafts<object | null>("accounting-opened", null);

const failed = "The accounting change could not be saved.";

type BookDraft = {
  /** Of a record that is changed. */
  id?: string;
  /** Whose payment it is. */
  member_id?: string;
};

type BookFormOptions<Draft> = {
  name: string;
  blank: Draft;
  tell: AdminWrites["tell"];
  /** The record as it is now, which is replaced as a whole. `known` is what the form began with, or what was sent. */
  find: (id: string, known: Draft) => Promise<Draft | undefined>;
  inputOf: (draft: Draft) => object;
  save: (draft: Draft, before: Draft) => Promise<unknown>;
  /** Looks for a new record whose answer was lost, as money must not be booked twice. */
  recover: (draft: Draft) => Look<unknown>;
  /** Whether the shown month won't have it: nothing else would tell that it was saved. */
  isElsewhere?: (draft: Draft) => boolean;
  /** What to do if nobody can tell whether it has been saved. */
  unsure: string;
};

/**
 * A form that is there from a press until its record is saved or given up, whatever is looked at meanwhile; an untouched
 * one, until the panel is left. Another press begins anew, so that nothing forgotten is booked. There is one for new
 * records and old ones: while it saves, none of them can take its place.
 */
export function useBookForm<Draft extends BookDraft>(options: BookFormOptions<Draft>) {
  const { name, blank, tell, find, inputOf, save, recover, unsure } = options;
  const client = useQueryClient();
  const { user } = useAuth();
  const [start, setStart] = useDraft(opened, user?.id, name);
  const stored = (start as Draft | null) ?? blank;
  const { id } = stored;
  const form = useForm<Draft>({
    name,
    stored,
    nowOrNever: true,
    present:
      id === undefined
        ? undefined
        : async () => {
            const now = await find(id, stored);
            if (!now)
              throw refusal("This has been moved or deleted meanwhile, so nothing was saved.", 410);
            setStart((open) => ((open as Draft | null)?.id === id ? now : open));
            return now;
          },
    inputOf,
    save: (values) => save(values, stored),
    recover: ({ values, edits }) =>
      id === undefined
        ? recover(values)
        : lookWhether(
            () => find(id, values),
            (now) => hasTaken(now, edits, inputOf),
          ),
    onSuccess(_, { values }, __, isHere) {
      setStart(null);
      if (isHere) tell({ message: "Saved." });
      if (options.isElsewhere?.(values)) toast("Saved.");
      markChanged(client, [values.id, values.member_id, stored.member_id]);
    },
    onError(error, isHere) {
      if (!isHere) notifyFailure(failed, error);
      else tell({ error: error instanceof Unconfirmed ? unsure : errorText(error, failed) });
    },
  });

  useClosedUntouched(form, () => setStart(null));

  // The form is built anew with each month, and what is typed now isn't from earlier then.
  const isEarlier = useEarlierEdits(form).length > 0;

  // Above the result, which changes with each letter: the lists below the form are given these.
  const { discard } = form;
  const leave = useRef(form.leave);
  useEffect(() => {
    leave.current = form.leave;
  });
  /** Asks first if something has been typed: the form may be far out of sight. */
  const open = (draft: Draft, onOpen?: () => void) =>
    leave.current(() => {
      discard();
      setStart(draft);
      tell({});
      onOpen?.();
    });
  const end = () => {
    discard();
    setStart(null);
  };

  return {
    ...form,
    isOpen: !!start,
    /** It has edits that were there before the panel was opened. */
    isEarlier,
    /** For the view that holds it: it stands above a long list. */
    place: useInSight(start),
    open,
    /** The banner is about what goes. */
    leave: (close: () => void, loss?: string) =>
      form.leave(() => {
        tell({});
        close();
      }, loss),
    cancel() {
      tell({});
      end();
    },
    /** For a record that has gone. */
    close: (gone: string) =>
      (draftOf(opened, user?.id, name) as Draft | null)?.id === gone && end(),
    submit() {
      tell({});
      form.save();
    },
  };
}

export type BookForm<Draft extends BookDraft> = ReturnType<typeof useBookForm<Draft>>;
