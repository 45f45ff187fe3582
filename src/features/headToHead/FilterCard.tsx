/*
 * Shows the mode switch and, when there are levels, the level picker under it. Both values live in
 * the parent, and a press on the chip for all levels reaches it as a level of null.
 */
import { t } from "@/i18n/texts";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";
import { type Mode, modes } from "./comparison";
import { LevelPicker } from "./LevelPicker";

type FilterCardProps = {
  mode: Mode;
  /**
   * An empty array is not the same as undefined: it still shows the picker, with just the chip for
   * all levels.
   */
  setMode: (mode: Mode) => void;
  /** Without a rival there are none to choose from. */
  levels?: readonly number[];
  level: number | null;
  setLevel: (level: number | null) => void;
};

const modeOptions = modes.map((value) => ({ value, label: value }));

export function FilterCard(props: FilterCardProps) {
  const { mode, setMode, levels, level, setLevel } = props;
  return (
    <Card>
      <Column gap="xs">
        <Txt kind="caption" color="textDim">
          {t("rival.mode")}
        </Txt>
        <Segments options={modeOptions} value={mode} onChange={setMode} look="accent" />
      </Column>
      {levels && (
        <LevelPicker
          label={t("songs.level")}
          levels={levels}
          value={level}
          onChange={setLevel}
          onAll={() => setLevel(null)}
        />
      )}
    </Card>
  );
}
