/*
 * Shows a settlement notice as an icon or spinner with a title and a text, and passes both to
 * `Outcome` as one spoken sentence.
 */
import { ActivityIndicator } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Outcome } from "@/ui/Outcome";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { SettlementNotice } from "./useSettlement";

/**
 * Each tone of a notice needs an entry here. The values are colour names of the theme, used both
 * to look up the icon's colour and as the `color` of the title.
 */
const inks = { working: "accent", info: "accent", success: "success", error: "danger" } as const;

/**
 * Only "working" gets a spinner. Errors share the info icon and differ from it by colour alone, so
 * the title has to say what went wrong.
 */
export function SettlementMessage({ tone, title, text }: SettlementNotice) {
  const { theme } = useTheme();
  const color = theme[inks[tone]];
  return (
    <Outcome spoken={`${title}. ${text}`}>
      <Row gap="m" align="flex-start">
        {tone === "working" ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <IconSymbol
            name={tone === "success" ? "checkmark.circle.fill" : "info.circle"}
            size={20}
            color={color}
          />
        )}
        <Column fill>
          <Txt kind="label" color={inks[tone]}>
            {title}
          </Txt>
          <Txt kind="small" color="textMuted">
            {text}
          </Txt>
        </Column>
      </Row>
    </Outcome>
  );
}
