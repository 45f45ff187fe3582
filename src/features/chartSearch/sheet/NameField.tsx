import { Field } from "@/ui/Field";

type NameFieldProps = {
  /** For screen readers. */
  label: string;
  placeholder: string;
  value: string | undefined;
  onChange: (name: string) => void;
  onSubmit: () => void;
};

/** A player's name, as it is written. */
export const NameField = ({ label, value = "", onChange, onSubmit, ...rest }: NameFieldProps) => (
  <Field
    {...rest}
    accessibilityLabel={label}
    value={value}
    onChangeText={onChange}
    autoCapitalize="none"
    spellCheck={false}
    returnKeyType="search"
    onSubmitEditing={onSubmit}
  />
);
