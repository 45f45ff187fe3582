/*
 * Draws one installation as a card with its artwork, version, status, price, release year and
 * quantity. It keeps no state and fetches nothing: the caller looks up the year and decides, by
 * passing `onEdit` or not, whether there is an edit button. The status steers both the pill's
 * colour and the advice to check the discussion before travelling.
 */
import { StyleSheet } from "react-native";
import type { WorldMaxInstallation } from "@/api/records/worldMax";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { CabinetArtwork } from "../cabinets/CabinetArtwork";
import { activeStatus, priceLabel } from "../labels";

type MachineRowProps = {
  /**
   * One record can stand for several machines: its `quantity` is shown, with 1 in place of a
   * missing or zero count.
   */
  installation: WorldMaxInstallation;
  /** In which its game version came out. */
  year: number | undefined;
  onEdit?: () => void;
};

/** Machines of one kind. */
export function MachineRow({ installation, year, onEdit }: MachineRowProps) {
  // The spoken label of the edit button joins version and cabinet, and leaves out whichever is
  // empty so that no gap is read.
  const { game_version_name: version, cabinet_name: cabinet, status, notes } = installation;
  // Only the exact word "active" counts as playable; a missing status gets the muted pill and the
  // advice too.
  const isPlayable = status === "active";
  return (
    <Card small>
      <Row gap="m" align="flex-start">
        <CabinetArtwork code={installation.cabinet_code} label={cabinet} style={styles.artwork} />
        <Column fill gap="s" align="flex-start">
          <Column gap="xxs">
            <Txt kind="heading">{version}</Txt>
            {!!cabinet && (
              <Txt kind="small" color="textMuted">
                {`${cabinet} cabinet`}
              </Txt>
            )}
          </Column>
          <Pill color={isPlayable ? "accent" : "textMuted"} label={activeStatus(status)}>
            {`● ${activeStatus(status)}`}
          </Pill>
        </Column>
      </Row>
      <Row gap="s" align="flex-start">
        <Fact wide label="PRICE" value={priceLabel(installation.price_per_credit)} />
        <Fact label="RELEASE" value={year || "Unknown"} />
        <Fact label="QUANTITY" value={installation.quantity || 1} />
      </Row>
      {!!notes && <Txt kind="small">{notes}</Txt>}
      {!isPlayable && (
        <Row gap="xs" align="flex-start">
          <IconSymbol name="info.circle" size={16} color="textMuted" />
          <Txt kind="small" color="textMuted" style={styles.words}>
            Check discussion for the latest update before travelling.
          </Txt>
        </Row>
      )}
      {onEdit && (
        <Button
          small
          variant="outline"
          icon="pencil"
          role="link"
          label="Edit machine"
          accessibilityLabel={["Edit", version, cabinet, "machine"].filter(Boolean).join(" ")}
          onPress={onEdit}
        />
      )}
    </Card>
  );
}

type FactProps = { label: string; value: string | number; wide?: boolean };

/**
 * One wide fact beside two plain ones shares the row as 1.5 : 1 : 1, so the price gets about 43%
 * of the width left after the gaps. The label stays on one line and may shrink to 60% of its size,
 * while the value is free to wrap.
 */
const Fact = ({ label, value, wide }: FactProps) => (
  <Column style={{ flex: wide ? 1.5 : 1 }} {...spoken(`${label}: ${value}`)}>
    <Txt
      kind="caption"
      weight="700"
      color="textDim"
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.6}
    >
      {label}
    </Txt>
    <Txt kind="small" weight="600">
      {value}
    </Txt>
  </Column>
);

const styles = StyleSheet.create({
  artwork: { width: 118, height: 118 },
  words: { flex: 1 },
});
