/*
 * A day field that keeps no text of its own: `value` comes from the caller and every change goes
 * back through `onChangeText`. Typed text first passes through `typedDay` together with the value
 * before it, while a day picked in the calendar is handed on as it is. The only state here is
 * whether the calendar dialog is open.
 */
import { useState } from "react";
import { View } from "react-native";
import { typedDay } from "@/lib/time/typedTime";
import { CalendarPicker, type CalendarPickerProps } from "./CalendarPicker";
import { DialogFrame } from "./DialogFrame";
import { Field, type FieldProps } from "./Field";
import { IconButton } from "./IconButton";
import { space } from "./scale";

/**
 * `right` can't be passed in, since the calendar button takes that place.
 */
type DateFieldProps = Omit<FieldProps, "value" | "onChangeText" | "right"> & {
  label: string;
  /** YYYY-MM-DD, or as much of it as has been typed. */
  value: string;
  onChangeText: (text: string) => void;
  /** For days that are near: they can also be picked from a month. */
  calendar?: boolean | Pick<CalendarPickerProps, "minDay" | "maxDay">;
};

/** A day, typed in digits alone. */
export function DateField({ calendar, ...rest }: DateFieldProps) {
  const [isOpen, setOpen] = useState(false);
  // These stay in `rest` as well, so the spread hands them to `Field`. The wrapped `onChangeText`
  // has to come after that spread, or the caller would get the raw text.
  const { label, value, onChangeText } = rest;
  const close = () => setOpen(false);
  return (
    <>
      <Field
        placeholder="YYYY-MM-DD"
        keyboardType="number-pad"
        autoComplete="off"
        maxLength={10}
        {...rest}
        onChangeText={(text) => onChangeText(typedDay(text, value))}
        right={
          calendar && (
            <IconButton
              icon="calendar"
              label={`${label}: open calendar`}
              size={18}
              box={32}
              color="textDim"
              disabled={rest.editable === false}
              onPress={() => setOpen(true)}
            />
          )
        }
      />
      {isOpen && (
        <DialogFrame title={label} onClose={close}>
          <View style={{ padding: space.l }}>
            <CalendarPicker
              {...(typeof calendar === "object" && calendar)}
              value={value}
              onChange={(day) => {
                // Picking a day also ends the dialog; closing it in any other way leaves the value
                // as it was.
                onChangeText(day);
                close();
              }}
            />
          </View>
        </DialogFrame>
      )}
    </>
  );
}
