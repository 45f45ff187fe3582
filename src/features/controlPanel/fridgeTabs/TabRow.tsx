/*
 * Draws one member's open fridge tab as a card whose pressable head shows the name, drink count,
 * age and sum owed. The row keeps no state of its own: whether the drinks show is decided by the
 * parent through expanded, and a press only calls onToggle. Money comes in as pence and is turned
 * into text by formatCurrency. The drinks are mapped only while expanded, so a closed row costs no
 * more for a long tab than for a short one.
 */
import { StyleSheet } from "react-native";
import type { OpenFridgeTab } from "@/api/records/adminFridge";
import { formatAdminDate } from "@/kit/admin/formatAdminDate";
import { plural } from "@/lib/labels";
import { formatCurrency } from "@/lib/money";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { daysOpen } from "./daysOpen";

type TabRowProps = {
  tab: OpenFridgeTab;
  /**
   * Zero or less means no minimum, in which case the UNDER … MIN pill doesn't show.
   */
  minSettlePence: number;
  expanded: boolean;
  onToggle: () => void;
};

/** What a member owes and, once pressed, for which drinks. */
export function TabRow({ tab, minSettlePence, expanded, onToggle }: TabRowProps) {
  // The total is shown as it came and isn't summed from the entries, so the head and the lines
  // agree only if the record does.
  const { total_pence, entries } = tab;
  // An empty name falls back as well as a missing one, which keeps the spoken label and the avatar
  // letter from going blank.
  const username = tab.username || "Member";
  const owed = formatCurrency(total_pence);
  // Comes out as an empty string when the oldest entry's time can't be read, and the "oldest" part
  // of the line is then left off.
  const age = daysOpen(tab.oldest_entry_at, useNow());
  // Strictly below the minimum: with 500 set, a tab of 499 gets the pill and one of 500 doesn't.
  const isSmall = minSettlePence > 0 && total_pence < minSettlePence;
  return (
    <Card small padded={false}>
      <Press
        label={`${username} owes ${owed}`}
        hint="Shows the individual drinks on this tab"
        expanded={expanded}
        onPress={onToggle}
        style={styles.head}
      >
        <Row gap="m">
          <Avatar image={tab.avatar} letterOf={username} size={34} />
          <Column fill gap="xxs">
            <Txt kind="label" numberOfLines={1}>
              {username}
            </Txt>
            <Txt kind="small" color="textMuted" numberOfLines={2}>
              {plural(tab.item_count, "drink")}
              {age && ` · oldest ${age}`}
            </Txt>
          </Column>
          <Column align="flex-end">
            <Txt kind="label" tabular>
              {owed}
            </Txt>
            <IconSymbol name={expanded ? "chevron.up" : "chevron.down"} size={18} color="textDim" />
          </Column>
        </Row>
        {(tab.settling || isSmall) && (
          <Row wrap gap="xs">
            {!!tab.settling && (
              <Pill color="accent">{`CHECKING OUT ${formatCurrency(tab.settling_pence)}`}</Pill>
            )}
            {isSmall && (
              <Pill color="textDim">{`UNDER ${formatCurrency(minSettlePence)} MIN`}</Pill>
            )}
          </Row>
        )}
      </Press>
      {expanded && (
        <Column gap="s" style={styles.lines}>
          <Rule />
          {entries.map(({ id, emoji, item_name, qty, settling, created_at, line_pence }) => (
            <Row key={id} gap="s">
              <Txt kind="small">{emoji || "🥤"}</Txt>
              <Row wrap gap="xs" style={styles.drink}>
                <Txt kind="small" numberOfLines={2} style={styles.name}>
                  {item_name || "Drink"}
                  {qty > 1 && ` ×${qty}`}
                </Txt>
                <Row gap="s">
                  {!!settling && (
                    <Txt kind="caption" color="accent">
                      locked
                    </Txt>
                  )}
                  <Txt kind="caption" color="textDim">
                    {formatAdminDate(created_at, false)}
                  </Txt>
                </Row>
              </Row>
              <Txt kind="small" tabular>
                {formatCurrency(line_pence)}
              </Txt>
            </Row>
          ))}
        </Column>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.s, padding: space.m },
  lines: { paddingHorizontal: space.m, paddingBottom: space.m },
  drink: { flex: 1, columnGap: space.s, rowGap: 0 },
  name: { flexGrow: 1 },
});
