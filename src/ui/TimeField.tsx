import { typedTime } from "@/lib/time/typedTime";
import { Field, type FieldProps } from "./Field";

type TimeFieldProps = Omit<FieldProps, "onChangeText"> & {
  /** HH:MM, or as much of it as has been typed. */
  value: string;
  onChangeText: (text: string) => void;
};

/** A time of day, typed in digits alone. */
export const TimeField = ({ onChangeText, ...rest }: TimeFieldProps) => (
  <Field
    placeholder="HH:MM"
    keyboardType="number-pad"
    autoComplete="off"
    {...rest}
    onChangeText={(text) => onChangeText(typedTime(text))}
  />
);
