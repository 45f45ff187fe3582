/*
 * Shows one reward as a dashed voucher, with its text and note on the left and the code on the
 * right. The text comes from rewardText and the code from voucherCode, so this component decides
 * only the layout.
 */
import { StyleSheet } from "react-native";
import type { LoyaltyGrant } from "@/api/records/loyalty";
import { voucherCode } from "@/kit/venue/rewards";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { rewardText } from "./words";

/** A voucher with the code for the till. */
export function RewardChip({ grant }: { grant: LoyaltyGrant }) {
  const { theme } = useTheme();
  // Text and note are cut to one line each, while the code has no such limit, as it has to be
  // readable in full at the till. An empty note takes no line.
  return (
    <Row gap="m" accessible style={[styles.chip, { borderColor: theme.borderStrong }]}>
      <Column fill>
        <Txt kind="label" numberOfLines={1}>
          {rewardText(grant)}
        </Txt>
        {!!grant.note && (
          <Txt kind="small" color="textMuted" numberOfLines={1}>
            {grant.note}
          </Txt>
        )}
      </Column>
      <Txt kind="heading" weight="800" color="accent" tabular style={styles.code}>
        {voucherCode(grant)}
      </Txt>
    </Row>
  );
}

const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
    borderStyle: "dashed",
  },
  code: { letterSpacing: 1.5 },
});
