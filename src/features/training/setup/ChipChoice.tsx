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
  /** No more can be chosen. */
  isFull?: boolean;
  /** All in one row, equally wide. */
  fill?: boolean;
  onPress: (value: T) => void;
};

/** A few short choices side by side. */
export function ChipChoice<T extends string | number>(props: ChipChoiceProps<T>) {
  const { label, hint, options, chosen, isFull, fill, onPress } = props;
  const active = [chosen].flat();
  return (
    <FieldFrame label={label} hint={hint}>
      <Row
        wrap={!fill}
        gap={fill ? "xs" : "s"}
        // A phone reads the label above, and would read it again here.
        {...(process.env.EXPO_OS === "web" && { role: "group", "aria-label": label })}
      >
        {options.map(({ value, ...option }) => (
          <Chip
            key={value}
            {...option}
            fill={fill}
            active={active.includes(value)}
            disabled={isFull && !active.includes(value)}
            onPress={() => onPress(value)}
          />
        ))}
      </Row>
    </FieldFrame>
  );
}
