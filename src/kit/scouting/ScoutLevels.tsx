/*
 * Shows a report's S and D levels as coloured labels with the note after them. With singleLevel 0
 * and doubleLevel 18, only D18 and the note appear.
 */
import { inkOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { ScoutReport } from "./scouting";

/** The player's levels in both modes, and a word or a figure behind them. */
export function ScoutLevels({ report, note }: { report: ScoutReport; note: string }) {
  const { theme } = useTheme();
  // A level of 0 means that there is none. The checks compare with 0, because a bare 0 before &&
  // would itself be rendered, outside any Txt.
  const { singleLevel, doubleLevel } = report;
  return (
    <Row wrap gap="xs">
      {singleLevel !== 0 && (
        <Txt kind="label" weight="800" color={inkOf(theme, "#fb7185")}>
          S{singleLevel}
        </Txt>
      )}
      {doubleLevel !== 0 && (
        <Txt kind="label" weight="800" color="emerald">
          D{doubleLevel}
        </Txt>
      )}
      {note !== "" && (
        <Txt kind="small" color="textDim">
          {note}
        </Txt>
      )}
    </Row>
  );
}
