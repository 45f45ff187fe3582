import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard } from "react-native";
import type { Id } from "@/api/address";
import { isAnswerLost } from "@/api/lostAnswers";
import { errorText } from "@/lib/errors";
import { Field, type FieldProps } from "@/ui/Field";
import { useWrite } from "@/ui/useWrite";
import { unlessDone } from "./unlessDone";

type InlineFieldProps<Value> = Omit<FieldProps, "value" | "onChangeText" | "error"> & {
  /** Names the write, together with the record's id. */
  name: string;
  item: Id;
  /** The value as it is stored, in words. */
  stored: string;
  /** Reads it anew before a save, as others may have changed it since the first letter was typed. */
  present: () => Promise<string>;
  /** Nothing for what can't be meant: then the stored value shows again. */
  read: (text: string) => Value | undefined;
  save: (value: Value) => Promise<unknown>;
  /** Has the list show it, before the field does so again. */
  onSaved: (value: Value) => void;
};

/** A value that is changed in its place, and saved when the field is left. */
export function InlineField<Value>(props: InlineFieldProps<Value>) {
  const { name, item, stored, present, read, save, onSaved, ...field } = props;
  const [typed, setTyped] = useState<string>();
  /** What the typed value is to replace. The list may be read anew behind it. */
  const [known, setKnown] = useState(stored);
  const isSent = useRef(true);
  /** What was last sent without an answer. It may be there by now. */
  const unanswered = useRef<Value>(undefined);
  const { write, isPending, error, forgetError } = useWrite<Value>({
    name,
    item,
    nowOrNever: true,
    failureTitle: `Not saved: ${field.accessibilityLabel ?? field.label}`,
    mutationFn: (value) =>
      unlessDone(
        async () => {
          const now = await present();
          // A press whose answer was lost may have left the same there.
          const isOwn = [value, unanswered.current].includes(read(now));
          return now === known || isOwn ? undefined : now;
        },
        (now) => {
          setKnown(now);
          return `It is ${now} by now.`;
        },
        () => save(value),
      ),
    onError(error, value) {
      if (isAnswerLost(error)) unanswered.current = value;
    },
    onSuccess(_, value) {
      unanswered.current = undefined;
      onSaved(value);
    },
  });
  const commit = () => {
    // Leaving a field is told in several ways, and on some phones in none.
    if (isSent.current || typed === undefined) return;
    isSent.current = true;
    const value = read(typed);
    const isStored = typed.trim() === stored && unanswered.current === undefined;
    if (value !== undefined && !isStored) return write(value, () => setTyped(undefined));
    setTyped(undefined);
    forgetError();
  };
  /** Whoever comes back to a value that wasn't saved wants it sent again, also unchanged. */
  const resume = () => {
    if (error) isSent.current = false;
  };
  const leave = useEffectEvent(commit);
  useEffect(() => {
    // Android's back key hides the keyboard and leaves the focus in the field.
    const listener = Keyboard.addListener("keyboardDidHide", leave);
    return () => {
      listener.remove();
      leave();
    };
  }, []);
  return (
    <Field
      {...field}
      value={typed ?? stored}
      editable={!isPending}
      error={error && typed !== undefined ? errorText(error, "Not saved. Try again.") : undefined}
      onChangeText={(text) => {
        isSent.current = false;
        if (typed === undefined) setKnown(stored);
        setTyped(text);
      }}
      onFocus={resume}
      // Where the field has kept the focus.
      onPressIn={resume}
      onBlur={commit}
      onSubmitEditing={commit}
    />
  );
}
