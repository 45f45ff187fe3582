/*
 * Lays out the tier settings as a bottom sheet of segmented rows and switches. It keeps no
 * settings of its own: every control shows a value from `settings`, and a press goes out through
 * `onChange` as an object with just the changed key. The owner merges that into its settings and
 * passes them back in, which is what updates the control. `SegmentedRow` translates between the
 * stored values, which may be numbers, and the names that `Segments` works with.
 */
import type { ReactNode } from "react";
import type { TierSettings } from "@/kit/chart/tierSettings";
import { BottomSheet } from "@/ui/BottomSheet";
import { Column } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Segments } from "@/ui/Segments";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";

type TierSettingsSheetProps = {
  visible: boolean;
  settings: TierSettings;
  /**
   * Gets one key for each press, such as `{ songsPerRow: 6 }` for Compact, so it has to be merged
   * into the present settings and must not replace them.
   */
  onChange: (change: Partial<TierSettings>) => void;
  onClose: () => void;
};

/** How the tiers tab draws and filters its charts. Each press takes effect at once. */
export function TierSettingsSheet(props: TierSettingsSheetProps) {
  const { visible, settings, onChange, onClose } = props;
  // The numeric rows offer fixed steps, not a range: a press can set 4, 5 or 6 songs per row and
  // nothing between. A stored value outside the steps stays as it is until a segment of that row
  // is pressed.
  return (
    <BottomSheet visible={visible} onClose={onClose} title="Tier settings" maxHeight="88%">
      <Column gap="l">
        <SegmentedRow
          label="Display"
          value={settings.displayMode}
          options={{ Grade: "grade", Score: "score", None: "none" }}
          onSelect={(displayMode) => onChange({ displayMode })}
          hint="None hides the tier groups — one flat grid, best score to lowest, unplayed last."
        />
        <SegmentedRow
          label="Sort"
          value={settings.chartSort}
          options={{ "Tier order": "tier", "Hardest first": "hardest", "Easiest first": "easiest" }}
          onSelect={(chartSort) => onChange({ chartSort })}
          hint="Hardest or easiest first orders charts by the level they play like, measured from PIUGAME board scores — within each tier, or across the whole grid when Display is None. Charts without a verdict go last."
        />
        <SegmentedRow
          label="Grid density"
          value={settings.songsPerRow}
          options={{ Roomy: 4, Balanced: 5, Compact: 6 }}
          onSelect={(songsPerRow) => onChange({ songsPerRow })}
        />
        <SegmentedRow
          label="Jacket visibility"
          value={settings.jacketOpacity}
          options={{ Faint: 35, Default: 70, Bright: 95 }}
          onSelect={(jacketOpacity) => onChange({ jacketOpacity })}
        />
        <SegmentedRow
          label="Grade letter size"
          value={settings.overlaySize}
          options={{ Small: 50, Default: 78, Huge: 100 }}
          onSelect={(overlaySize) => onChange({ overlaySize })}
          hint="How much of each jacket the chunky grade letters cover."
        />
        <SegmentedRow
          label="Default mode"
          value={settings.defaultMode}
          options={{ Singles: "Single", Doubles: "Double" }}
          onSelect={(defaultMode) => onChange({ defaultMode })}
          hint="Used the first time you open Tiers — switch any time with the mode pill."
        />
        <Section title="FILTERS">
          <SwitchRow
            label="Show unplayed charts"
            hint="Off = only show charts you've passed."
            on={settings.showUnplayed}
            onChange={(showUnplayed) => onChange({ showUnplayed })}
          />
          <SwitchRow
            label="Show empty tiers"
            hint="Keep tier headers visible even when no charts match."
            on={settings.showEmptyTiers}
            onChange={(showEmptyTiers) => onChange({ showEmptyTiers })}
          />
          <SwitchRow
            label="Show Co-Op mode"
            hint="Include Co-Op (2P/3P/4P/5P) in the mode picker."
            on={settings.showCoOp}
            onChange={(showCoOp) => onChange({ showCoOp })}
          />
          <SwitchRow
            label="Show plays-like level"
            hint="The level a chart plays like, measured from PIUGAME board scores, beside its label — here and on every other chart list."
            on={settings.showPlaysLike}
            onChange={(showPlaysLike) => onChange({ showPlaysLike })}
          />
        </Section>
      </Column>
    </BottomSheet>
  );
}

type SegmentedRowProps<T extends string | number> = {
  label: string;
  /** None of the options is marked if it is another value, as an earlier version may have stored it. */
  value: T | TierSettings[keyof TierSettings];
  /**
   * From the name on a segment to the value that is stored. The order of the keys is the order on
   * the screen, so a name that looks like a whole number would not stay in its place: JavaScript
   * lists such keys first.
   */
  options: Readonly<Record<string, T>>;
  /**
   * Gets the stored value and not the name, for instance 95 for Bright.
   */
  onSelect: (value: T) => void;
  hint?: ReactNode;
};

/**
 * Looks a value up in both directions. With 5 songs per row, the search through the names finds
 * "Balanced" and marks it; a press on "Compact" comes back as that name and is turned into 6
 * before `onSelect` sees it.
 */
function SegmentedRow<const T extends string | number>(props: SegmentedRowProps<T>) {
  const { label, value, options, onSelect, hint } = props;
  const names = Object.keys(options);
  // The cast in `onChange` relies on `Segments` giving back one of the names it was handed, as all
  // of them are keys of `options`.
  return (
    <Section title={label}>
      <Segments
        options={names.map((name) => ({ value: name, label: name }))}
        value={names.find((name) => options[name] === value) ?? ""}
        onChange={(name) => onSelect(options[name] as T)}
      />
      {hint && (
        <Txt kind="small" color="textMuted">
          {hint}
        </Txt>
      )}
    </Section>
  );
}
