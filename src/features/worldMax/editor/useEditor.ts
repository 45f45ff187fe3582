import { useQueryClient } from "@tanstack/react-query";
import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { Look } from "@/api/lostAnswers";
import type { WorldMaxVenueDetail } from "@/api/records/worldMax";
import { errorText } from "@/lib/errors";
import { links } from "@/shell/links";
import { returnTo } from "@/shell/openPath";
import { useForm } from "@/shell/useForm";
import { readVenueDetail, worldMaxVenueQuery } from "../queries";
import { changesOf, type Draft, type Errors, limits } from "./editor";

type EditorOptions<Values extends Draft> = {
  venueId: string;
  name: string;
  /** None for a new machine. */
  item?: Id;
  stored: Values;
  errorsOf: (values: Values) => Errors;
  /** The answer is the venue as it is now. */
  save: (values: Values) => Promise<WorldMaxVenueDetail>;
  recover?: (sent: { values: Values }) => Look<WorldMaxVenueDetail>;
};

const maxLengths: Partial<Record<string, number>> = limits;
const hasAny = (record: object) => Object.keys(record).length > 0;
const asTyped = (text: string) => text;

/** An administrator's form about a venue. It is checked when save is pressed, and gives way once it is saved. */
export function useEditor<Values extends Draft>(options: EditorOptions<Values>) {
  const { venueId, item, stored, errorsOf } = options;
  const client = useQueryClient();
  const form = useForm<Values, WorldMaxVenueDetail>({
    ...options,
    nowOrNever: true,
    onSuccess: (answer) =>
      changeCached(client, worldMaxVenueQuery(venueId), () => readVenueDetail(answer)),
  });
  const { values, saved, isSaving } = form;
  const inputs = useRef<Partial<Record<string, TextInputInstance | null>>>({});
  /** What was in the form at the last press. What has changed since has no error any more. */
  const [checked, setChecked] = useState<Values>();
  const errors = checked ? errorsOf(checked) : {};
  const errorOf = (field: string) =>
    checked?.[field] === values[field] ? errors[field] : undefined;

  const close = useCallback(() => returnTo(links.venue(venueId)), [venueId]);
  // Whoever has opened another page meanwhile stays there.
  useFocusEffect(useCallback(() => void (saved && close()), [saved, close]));
  const discard = useEffectEvent(form.discard);
  useEffect(() => () => discard(), []);

  const canSave = item === undefined || hasAny(changesOf(stored, values));
  return {
    values,
    isSaving,
    canSave,
    isWrong: Object.keys(errors).some(errorOf),
    saveError:
      checked && form.error && !hasAny(changesOf(checked, values))
        ? errorText(form.error, "Your changes could not be saved. Please try again.")
        : undefined,
    close,
    save() {
      setChecked(values);
      const [wrong] = Object.keys(errorsOf(values));
      if (wrong) inputs.current[wrong]?.focus();
      else form.save();
    },
    /** <Field label="City" {...editor.field("city")} /> */
    field: (field: keyof Values & string, correct = asTyped) => ({
      ref(input: TextInputInstance | null) {
        inputs.current[field] = input;
      },
      value: values[field],
      onChangeText: (text: string) => form.edit({ [field]: correct(text) } as Partial<Values>),
      maxLength: maxLengths[field],
      editable: !isSaving,
      error: errorOf(field),
    }),
    /** For a `Select`. */
    choice: (field: keyof Values & string) => ({
      value: values[field] as string,
      onChange: (value: string) => form.edit({ [field]: value } as Partial<Values>),
      disabled: isSaving,
      error: errorOf(field),
    }),
  };
}

export type Editor = Pick<
  ReturnType<typeof useEditor>,
  "isSaving" | "canSave" | "isWrong" | "saveError" | "close" | "save"
>;
