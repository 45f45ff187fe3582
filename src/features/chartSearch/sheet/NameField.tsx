import { Field } from "@/ui/Field";

type NameFieldProps = {
  /** For screen readers. */
  label: string;
  placeholder: string;
  value: string | undefined;
  onChange: (name: string) => void;
  onSubmit: () => void;
};

/** A player's name, as the search knows it: without the "@" that stands before it elsewhere. */
export const NameField = ({ label, value = "", onChange, onSubmit, ...rest }: NameFieldProps) => (
  <Field
    {...rest}
    accessibilityLabel={label}
    value={value}
    onChangeText={(text) => onChange(text.replace(/^\s*@/, ""))}
    autoCapitalize="none"
    spellCheck={false}
    returnKeyType="search"
    onSubmitEditing={onSubmit}
  />
);
