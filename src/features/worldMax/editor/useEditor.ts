import { useQueryClient } from "@tanstack/react-query";
import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import { type Look, lookWhether } from "@/api/lostAnswers";
import type { WorldMaxVenueDetail } from "@/api/records/worldMax";
import { errorText } from "@/lib/errors";
import { hasTaken } from "@/lib/isSame";
import { asRecord } from "@/lib/records";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useForm } from "@/shell/useForm";
import { focusField } from "@/ui/focusField";
import { fetchVenue, readVenueDetail, worldMaxVenueQuery } from "../queries";
import { bodyOf, changesOf, type Draft, type Errors, limits } from "./editor";

type EditorOptions<Values extends Draft> = {
  venueId: string;
  detail: WorldMaxVenueDetail;
  name: string;
  /** None for a new machine. */
  item?: Id;
  /** The fields as they are stored, or what a new machine begins with. */
  stored: Values;
  /** The same in a later read; nothing once somebody has removed the machine. */
  draftIn: (detail: WorldMaxVenueDetail) => Values | undefined;
  errorsOf: (stored: Values, values: Values) => Errors;
  /** The answer is the venue as it is now. */
  save: (changes: Draft, values: Values) => Promise<WorldMaxVenueDetail>;
  /** For a new machine. Edits are there once the venue has them. */
  recover?: (values: Values) => Look<WorldMaxVenueDetail>;
};

const maxLengths: Partial<Record<string, number>> = limits;
const hasAny = (record: object) => Object.keys(record).length > 0;
const asTyped = (text: string) => text;

/** An administrator's form about a venue. It is checked when save is pressed, and gives way once it is saved. */
export function useEditor<Values extends Draft>(options: EditorOptions<Values>) {
  const { venueId, detail, name, item, stored, draftIn } = options;
  const client = useQueryClient();
  /** As it was read last: what is sent is what differs from that. */
  const latest = useRef(detail);
  const form = useForm<Values, WorldMaxVenueDetail>({
    name,
    item,
    stored,
    present:
      item === undefined
        ? undefined
        : async () => {
            latest.current = await fetchVenue(venueId);
            return draftIn(latest.current);
          },
    inputOf: bodyOf,
    async save(values) {
      const changes = changesOf(draftIn(latest.current) ?? stored, values);
      // Somebody else may have changed the same to the same.
      return item === undefined || hasAny(changes) ? options.save(changes, values) : latest.current;
    },
    recover: ({ values, edits }) =>
      options.recover?.(values) ??
      lookWhether(
        () => fetchVenue(venueId),
        (now) => hasTaken(draftIn(now), edits, bodyOf),
      ),
    nowOrNever: true,
    onSuccess: (answer) =>
      changeCached<WorldMaxVenueDetail>(client, worldMaxVenueQuery(venueId), (now) =>
        asRecord(answer?.venue) ? readVenueDetail(answer) : now,
      ),
  });
  const { values, saved, isSaving } = form;
  const inputs = useRef<Partial<Record<string, TextInputInstance | null>>>({});
  /** What was in the form at the last press. What has changed since has no error any more. */
  const [checked, setChecked] = useState<Values>();
  const errors = checked ? options.errorsOf(stored, checked) : {};
  const errorOf = (field: string) =>
    checked?.[field] === values[field] ? errors[field] : undefined;
  /** Until the next edit or press: what the last save came to. */
  const [isTold, setTold] = useState(true);
  const edit = (field: keyof Values, value: string) => {
    // What is typed during a save doesn't hide how that ends.
    if (!isSaving) setTold(false);
    form.edit({ [field]: value } as Partial<Values>);
  };

  const close = useCallback(() => returnTo(links.venue(venueId)), [venueId]);
  // Whoever has opened another page meanwhile stays there.
  useFocusEffect(useCallback(() => void (saved && close()), [saved, close]));
  // A save that is under way may need the edits again.
  const leave = useEffectEvent(() => isSaving || form.discard());
  useEffect(() => () => void leave(), []);

  /** Blanks alone are no change. What is back where it was may be one, if something else was sent meanwhile. */
  const hasChanges = hasAny(changesOf(stored, values)) || form.isDue;
  const canSave = item === undefined || hasChanges;
  return {
    isNew: form.isNew,
    edited: form.edited,
    leave: form.leave,
    isSaving,
    canSave,
    isWrong: Object.keys(errors).some(errorOf),
    saveError:
      isTold && form.error
        ? errorText(form.error, "Your changes could not be saved. Please try again.")
        : undefined,
    close,
    save() {
      const [wrong] = Object.keys(options.errorsOf(stored, values));
      setChecked(values);
      setTold(!wrong);
      if (wrong) focusField(inputs.current[wrong]);
      else form.save();
    },
    /** <Field label="City" {...editor.field("city")} /> */
    field: (field: keyof Values & string, correct = asTyped) => ({
      ref(input: TextInputInstance | null) {
        inputs.current[field] = input;
      },
      value: values[field],
      onChangeText: (text: string) => edit(field, correct(text)),
      maxLength: maxLengths[field],
      editable: !form.isLocked,
      error: errorOf(field),
    }),
    /** For a `Select`. */
    choice: (field: keyof Values & string) => ({
      value: values[field] as string,
      onChange: (value: string) => edit(field, value),
      disabled: isSaving,
      error: errorOf(field),
    }),
  };
}

export type Editor = Pick<
  ReturnType<typeof useEditor>,
  "isNew" | "edited" | "leave" | "isSaving" | "canSave" | "isWrong" | "saveError" | "close" | "save"
>;
