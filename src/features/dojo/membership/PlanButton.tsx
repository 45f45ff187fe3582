/*
 * Draws one offer as a pressable row, with its words on the left and the amount due on the right.
 * The amount is worked out once and used both for the visible price and for the spoken label, so
 * the two agree.
 */
import { StyleSheet } from "react-native";
import { formatPence } from "@/lib/money";
import { rowWords } from "@/ui/ItemRow";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type PlanButtonProps = {
  title: string;
  subtitle: string;
  /** Why the member pays this price. */
  rateLabel?: string | null;
  /**
   * In the currency's smallest unit, as formatPence takes it, and before the discount.
   */
  price: number;
  discounted?: number;
  discountPercent?: number;
  currency: string;
  /** After the price: "/mo". */
  suffix?: string;
  disabled: boolean;
  onPress: () => void;
};

/** Something on sale, with its price. A press opens the payment page. */
export function PlanButton(props: PlanButtonProps) {
  const { title, subtitle, rateLabel, discounted = 0, discountPercent = 0, suffix = "" } = props;
  const styles = useThemedStyles(makeStyles);
  const price = formatPence(props.price, props.currency);
  // Needs both a percentage and an amount above 0; missing or null values count as no discount. A
  // price of 5,000 with 4,000 discounted at 20% shows £50.00 struck through and £40.00 due. With a
  // discounted amount of 0 the full price stands.
  const isReduced = discountPercent > 0 && discounted > 0;
  const due = isReduced ? formatPence(discounted, props.currency) : price;
  // The label joins title and amount due, such as "Monthly, £100.00", and leaves out the suffix.
  // The filter keeps a missing rate label from leaving a stray comma in the hint.
  return (
    <Press
      label={`${title}, ${due}`}
      hint={[subtitle, rateLabel].filter(Boolean).join(", ")}
      dim={0.75}
      disabled={props.disabled}
      onPress={props.onPress}
      style={[styles.row, props.disabled && styles.off]}
    >
      <Column style={styles.words} gap="xxs">
        <Txt kind="label">{title}</Txt>
        <Txt kind="small" color="textMuted">
          {subtitle}
        </Txt>
        {!!rateLabel && (
          <Txt kind="small" color="accent">
            {rateLabel}
          </Txt>
        )}
      </Column>
      <Column align="flex-end" style={styles.price}>
        {isReduced && (
          <Txt kind="small" color="textDim" tabular style={styles.before}>
            {price}
          </Txt>
        )}
        <Txt kind="heading" color={isReduced ? "success" : "text"} tabular>
          {due}
          {suffix}
        </Txt>
      </Column>
    </Press>
  );
}

/**
 * The words ask for a width of 150 and the row may wrap. The automatic left margin keeps the price
 * at the right edge, also once it has dropped to its own line.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Large letters put the price below.
    row: {
      flexDirection: "row",
      flexWrap: "wrap",
      alignItems: "center",
      columnGap: space.m,
      minHeight: 60,
      paddingHorizontal: space.l,
      paddingVertical: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
    words: { ...rowWords, flexBasis: 150 },
    price: { marginLeft: "auto" },
    before: { textDecorationLine: "line-through" },
    off: { opacity: 0.5 },
  });
