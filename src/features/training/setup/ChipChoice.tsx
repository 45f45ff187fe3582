import { Chip } from "@/ui/Chip";
import { FieldFrame } from "@/ui/FieldFrame";
import { Row } from "@/ui/Row";
import type { Option } from "./options";

type ChipChoiceProps<T> = {
  label?: string;
  hint?: string;
  options: readonly Option<T>[];
  /** A list where several can be chosen. */
  chosen: T | readonly T[];
  onPress: (value: T) => void;
};

/** A few short choices side by side. */
export function ChipChoice<T extends string | number>(props: ChipChoiceProps<T>) {
  const { label, hint, options, chosen, onPress } = props;
  const active = [chosen].flat();
  return (
    <FieldFrame label={label} hint={hint}>
      <Row wrap gap="s" role="group" aria-label={label}>
        {options.map(({ value, ...option }) => (
          <Chip
            key={value}
            {...option}
            active={active.includes(value)}
            onPress={() => onPress(value)}
          />
        ))}
      </Row>
    </FieldFrame>
  );
}
