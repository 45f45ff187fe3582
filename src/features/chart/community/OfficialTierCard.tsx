import { useState } from "react";
import { Card } from "@/ui/Card";
import { PickButton } from "@/ui/PickButton";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { type OnOutcome, useSetOfficialTier } from "../queries";
import { TierTag } from "./TierTag";
import { officialTiers, tierColor } from "./tiers";

type OfficialTierCardProps = {
  chartId: number;
  officialTier: string | null;
  onOutcome: OnOutcome;
};

/** For administrators. */
export function OfficialTierCard({ chartId, officialTier, onOutcome }: OfficialTierCardProps) {
  const [open, setOpen] = useState(false);
  const change = useSetOfficialTier(chartId, onOutcome);
  return (
    <Card>
      <Press expanded={open} onPress={() => setOpen(!open)}>
        <Row gap="s">
          <Txt kind="heading" style={{ flex: 1 }}>
            Official tier (admin)
          </Txt>
          {officialTier && <TierTag tier={officialTier} otherwise="#9aa" />}
          <Txt color="textDim">{open ? "▾" : "▸"}</Txt>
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
    </Card>
  );
}
