import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";

type LevelPickerProps = {
  label: string;
  levels: readonly number[];
  /** null for all levels. */
  value: number | null;
  onChange: (level: number) => void;
  /** Adds a chip for all levels. */
  onAll?: () => void;
};

const all = "All";

/** A level to choose from a row that scrolls to the chosen one. */
export function LevelPicker({ label, levels, value, onChange, onAll }: LevelPickerProps) {
  const options = levels.map((level) => ({
    value: String(level),
    label: String(level),
    accessibilityLabel: `${label} ${level}`,
  }));
  return (
    <Column gap="xs">
      <Txt kind="caption" color="textDim">
        {label}
      </Txt>
      <Segments
        look="pills"
        scroll
        options={onAll ? [{ value: all, label: all }, ...options] : options}
        value={value === null ? all : String(value)}
        onChange={(chosen) => (chosen === all ? onAll?.() : onChange(Number(chosen)))}
      />
    </Column>
  );
}
