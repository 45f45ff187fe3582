import { Chip, type ChipProps } from "./Chip";

type ChipsProps<T> = {
  options: readonly (Omit<ChipProps, "active" | "onPress" | "onLayout"> & { value: T })[];
  value: T | undefined;
  onChange: (value: T) => void;
  role?: ChipProps["role"];
  /** Of `useChosenInView`. */
  place?: (value: T) => ChipProps["onLayout"];
};

/** A `Chip` for each choice, of which one holds. They stand in a `Row` or a `Rail`, perhaps beside others. */
export const Chips = <T extends string | number>(props: ChipsProps<T>) =>
  props.options.map(({ value, ...chip }) => (
    <Chip
      key={value}
      role={props.role}
      {...chip}
      active={value === props.value}
      onPress={() => props.onChange(value)}
      onLayout={props.place?.(value)}
    />
  ));
