/*
 * Shows a player's whole scouting report in a bottom sheet. `ScoutCardSheet` reads the raw card
 * once and hands the same report to `Head`, for the fixed facts about the player, and to `Report`,
 * for the scores and the rest. Parts without content are left out, except that missing attributes
 * are replaced by a sentence.
 */
import { StyleSheet } from "react-native";
import type { ScoutingCard } from "@/api/records/standings";
import { BottomSheet } from "@/ui/BottomSheet";
import { inkOf } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { AttributeBar } from "./AttributeBar";
import { ScoutAvatar } from "./ScoutAvatar";
import { ScoutLevels } from "./ScoutLevels";
import {
  readScoutingCard,
  type ScoutPlayer,
  type ScoutReport,
  scoutName,
  scoutPumbility,
} from "./scouting";

type ScoutCardSheetProps = {
  visible: boolean;
  /**
   * Without a player nothing is drawn, even if `visible` is true. A missing `scout` still opens
   * the sheet.
   */
  player?: ScoutPlayer | null;
  scout?: ScoutingCard | null;
  onClose: () => void;
};

/** A player's whole scouting report. */
export function ScoutCardSheet({ visible, player, scout, onClose }: ScoutCardSheetProps) {
  // The sheet is unmounted when hidden, not just told to hide, which is why it gets a constant
  // `visible` below. Hooks may not follow this early return, so one added to this component has to
  // go above it.
  if (!visible || !player) return null;
  const report = readScoutingCard(scout);
  return (
    <BottomSheet
      visible
      onClose={onClose}
      dim={0.62}
      maxHeight="92%"
      icon={<ScoutAvatar player={player} size={56} />}
      head={<Head player={player} report={report} />}
    >
      <Report player={player} report={report} />
    </BottomSheet>
  );
}

type ReportProps = { player: ScoutPlayer; report: ScoutReport };

/**
 * The note beside the levels is `dominantLabel` here, whereas `MiniScoutCard` puts the overall
 * score there. This sheet has a tile of its own for that score.
 */
const Head = ({ player, report }: ReportProps) => (
  <>
    <Txt kind="eyebrow" color="accent">
      SCOUTING REPORT
    </Txt>
    <Txt kind="title" role="heading" numberOfLines={1}>
      {scoutName(player)}
    </Txt>
    {!!player.skill_title && (
      <Txt kind="small" color="textMuted" numberOfLines={1}>
        {player.skill_title}
      </Txt>
    )}
    <ScoutLevels report={report} note={report.dominantLabel} />
  </>
);

function Report({ player, report }: ReportProps) {
  const { theme } = useTheme();
  // `signature` and `activity` are compared with "" further down, so the report has to give them
  // as texts: undefined would pass those checks and draw an empty row.
  const { hasData, signature, activity, activeDays, specialties } = report;
  // Comes from the player and not from the report, so it can show even when there is no scouting
  // data.
  const pumbility = scoutPumbility(player);
  // Only the bars and the three tiles depend on `hasData`; signature, specialties and activity
  // each have their own check and may appear beside the message about missing data. A level of 0
  // shows as a dash. The activity row is spoken as one phrase without its empty parts: "High" with
  // no `activeDays` is read as "Activity, High".
  return (
    <>
      {signature !== "" && <Txt style={styles.italic}>“{signature}”</Txt>}
      {hasData ? (
        <>
          <Column gap="s">
            {report.attributes.map((attribute) => (
              <AttributeBar key={attribute.key} attribute={attribute} detailed />
            ))}
          </Column>
          <StatGrid>
            <StatTile perRow={3} label="Overall" value={report.overall || "–"} />
            <StatTile perRow={3} label="Singles" value={report.singles || "–"} />
            <StatTile perRow={3} label="Doubles" value={report.doubles || "–"} />
          </StatGrid>
        </>
      ) : (
        <Txt color="textMuted">This player hasn’t synced PIUGame data yet.</Txt>
      )}
      {specialties.length > 0 && (
        <Row wrap gap="xs">
          {specialties.map((label) => (
            <Pill key={label} color="sky">
              {label}
            </Pill>
          ))}
        </Row>
      )}
      {activity !== "" && (
        <Row
          wrap
          gap="s"
          {...spoken(["Activity", activity, activeDays].filter(Boolean).join(", "))}
        >
          <Txt kind="small" color="textDim">
            Activity
          </Txt>
          <Txt kind="label">{activity}</Txt>
          <Txt kind="small" color="textMuted">
            {activeDays}
          </Txt>
        </Row>
      )}
      {pumbility !== "" && (
        <Row gap="s" align="baseline" {...spoken(`PUMBILITY ${pumbility}`)}>
          <Txt kind="eyebrow" color="textDim">
            PUMBILITY
          </Txt>
          <Txt kind="title" tabular color={inkOf(theme, "#facc15")}>
            {pumbility}
          </Txt>
        </Row>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  italic: { fontStyle: "italic" },
});
