import { Chip, type ChipProps } from "./Chip";

type ChipsProps<T> = {
  options: readonly (Pick<ChipProps, "label" | "count" | "color"> & { value: T })[];
  value: T | undefined;
  onChange: (value: T) => void;
  role?: ChipProps["role"];
};

/** A `Chip` for each choice, of which one holds. They stand in a `Row` or a `Rail`, perhaps beside others. */
export const Chips = <T extends string | number>(props: ChipsProps<T>) =>
  props.options.map(({ value, label, count, color }) => (
    <Chip
      key={value}
      role={props.role}
      label={label}
      count={count}
      color={color}
      active={value === props.value}
      onPress={() => props.onChange(value)}
    />
  ));
