import { useWindowDimensions } from "react-native";
import { FieldFrame } from "@/ui/FieldFrame";
import type { SelectOption } from "@/ui/OptionSheet";
import { Segments } from "@/ui/Segments";
import { Select } from "@/ui/Select";

type AdminSegmentedProps<T extends string> = {
  options: readonly SelectOption<T>[];
  value: T;
  onChange: (value: T) => void;
  label?: string;
};

/** A choice among a few views or kinds, which becomes a select where they don't fit side by side. */
export function AdminSegmented<T extends string>(props: AdminSegmentedProps<T>) {
  const { width } = useWindowDimensions();
  const { label, ...choice } = props;
  const isNarrow = width < 720 && choice.options.length > 3;
  if (isNarrow) return <Select label={label} {...choice} />;
  return (
    <FieldFrame label={label}>
      <Segments longWords look="accent" {...choice} />
    </FieldFrame>
  );
}
