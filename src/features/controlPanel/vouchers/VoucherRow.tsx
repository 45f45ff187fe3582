/*
 * Draws one voucher: its member, the reward with its worth, a line on where it came from and when,
 * and the code to compare at the till. The row starts no write itself. Pressing Redeem hands the
 * grant to onRedeem, and the parent reports back through isRedeeming and disabled.
 */
import { StyleSheet } from "react-native";
import type { StaffGrant } from "@/api/records/loyalty";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { voucherCode } from "@/kit/venue/rewards";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { rewardWithWorth } from "./vouchers";

type VoucherRowProps = {
  grant: StaffGrant;
  /**
   * Meant for the one row whose write is running, while disabled holds back the buttons of the
   * other rows too.
   */
  isRedeeming: boolean;
  disabled: boolean;
  onRedeem: (grant: StaffGrant) => void;
};

export function VoucherRow({ grant, isRedeeming, disabled, onRedeem }: VoucherRowProps) {
  const styles = useThemedStyles(makeStyles);
  const { username, avatar, source, status, issued_at, redeemed_at } = grant;
  const code = voucherCode(grant);
  // A source such as "belt_reward" reads as "belt reward". A missing one becomes an empty text,
  // which the filter below removes so that the line doesn't begin with a separator.
  const facts = [
    (source ?? "").replaceAll("_", " "),
    `issued ${formatAdminDate(issued_at, false)}`,
  ];
  // A redeemed voucher may come without its time, and the line then simply ends after the issue
  // date.
  if (status === "redeemed" && redeemed_at) {
    facts.push(`redeemed ${formatAdminDate(redeemed_at, false)}`);
  }
  // Only an issued voucher gets a button. Its accessibility label includes the code, because
  // "Redeem" alone would sound the same in every row.
  return (
    <Row gap="m" style={styles.row}>
      <Avatar image={avatar} size={32} letterOf={username || "?"} />
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {username || "Member"}
        </Txt>
        <Txt kind="small" numberOfLines={2}>
          {rewardWithWorth(grant)}
        </Txt>
        <Txt kind="caption" color="textDim">
          {facts.filter(Boolean).join(" · ")}
        </Txt>
      </Column>
      <Column gap="xs" align="flex-end">
        <Txt kind="label" weight="800" color="accent" tabular style={styles.code}>
          {code}
        </Txt>
        {status === "issued" && (
          <Button
            small
            label="Redeem"
            accessibilityLabel={`Redeem ${code}`}
            busy={isRedeeming}
            disabled={disabled}
            onPress={() => onRedeem(grant)}
          />
        )}
      </Column>
    </Row>
  );
}

/**
 * Kept outside the component so that useThemedStyles gets the same function at each render. The
 * code needs overflow hidden because iOS doesn't otherwise clip a text's background to its rounded
 * corners.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      paddingVertical: space.s,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
    code: {
      paddingHorizontal: space.s,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
      letterSpacing: 1.5,
      backgroundColor: theme.accentTint,
      overflow: "hidden",
    },
  });
