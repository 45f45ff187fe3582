import { useWindowDimensions } from "react-native";
import { FieldFrame } from "@/ui/FieldFrame";
import type { SelectOption } from "@/ui/OptionSheet";
import { Segments } from "@/ui/Segments";
import { Select } from "@/ui/Select";

type AdminSegmentedProps<T extends string> = {
  options: readonly SelectOption<T>[];
  value: T;
  onChange: (value: T) => void;
  /** Needed wherever there are more than three options: a select shows no others beside the chosen one. */
  label?: string;
};

/** Beside a choice in a card, with those between its options. */
const margins = 100;

/** About what the labels need at the usual text size. They take two lines, but no word does. */
const widthOf = (options: readonly { label: string }[]) =>
  options
    .map(({ label }) => Math.max(...label.split(" ").map((word) => word.length)) * 7.8)
    .reduce((sum, each) => sum + each, 0);

/** A choice among a few views or kinds, which becomes a select where they don't fit side by side. */
export function AdminSegmented<T extends string>(props: AdminSegmentedProps<T>) {
  const { width, fontScale } = useWindowDimensions();
  const { label, ...choice } = props;
  const { options } = choice;
  const isFull = options.length > 3 || widthOf(options) * fontScale > width - margins;
  if (width < 720 && isFull) return <Select label={label} {...choice} />;
  return (
    <FieldFrame label={label}>
      <Segments look="accent" {...choice} />
    </FieldFrame>
  );
}
