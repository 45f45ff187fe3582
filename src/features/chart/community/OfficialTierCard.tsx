/*
 * Lets the official tier of a chart be changed from a card that folds open. The header shows the
 * current tier, and the open part offers one button per entry of officialTiers. A tap writes
 * straight away, with no confirming step. The card does not check who is looking, so whoever
 * renders it decides that.
 */
import { useState } from "react";
import { Card } from "@/ui/Card";
import { PickButton } from "@/ui/PickButton";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useSetOfficialTier } from "../queries";
import { TierTag } from "./TierTag";
import { officialTiers, tierColor } from "./tiers";
import { WriteFailure } from "./WriteFailure";

/**
 * A null tier means none is set: the header has no tag and no button is selected.
 */
type OfficialTierCardProps = { chartId: number; officialTier: string | null };

/** For administrators. */
export function OfficialTierCard({ chartId, officialTier }: OfficialTierCardProps) {
  const [open, setOpen] = useState(false);
  // The selected button follows the officialTier prop, not the tap, so it moves when new data
  // comes in. The failure line sits outside the folded part and stays visible when the card is
  // closed.
  const change = useSetOfficialTier(chartId);
  return (
    <Card>
      <Press expanded={open} onPress={() => setOpen(!open)}>
        <Row gap="s">
          <Txt kind="heading" style={{ flex: 1 }}>
            Official tier (admin)
          </Txt>
          {officialTier && <TierTag tier={officialTier} otherwise="#9aa" />}
          <Txt color="textDim" aria-hidden>
            {open ? "▾" : "▸"}
          </Txt>
        </Row>
      </Press>
      {open && (
        <>
          <Txt kind="small" color="textMuted">
            This is the tier the Tiers page uses. Community votes above are advisory only.
          </Txt>
          <Row wrap gap="s">
            {officialTiers.map((tier) => (
              <PickButton
                key={tier}
                label={tier}
                selected={tier === officialTier}
                color={tierColor(tier, "#666")}
                ink="#000"
                disabled={change.isPending}
                onPress={() => change.write(tier)}
              />
            ))}
          </Row>
        </>
      )}
      <WriteFailure error={change.error} />
    </Card>
  );
}
