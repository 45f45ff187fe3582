/*
 * Chooses one of three fixed notices from the status and the goal, and draws it in that notice's
 * color. A missing import comes first, whatever the goal; otherwise the goal selects the text. The
 * button appears where the notice has a label for it, and the parent does the actual switch.
 */
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { markOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Goal } from "./goals";

/**
 * `button` is spelled out as undefined so that `told.button` can be read from whichever notice was
 * chosen. No button is drawn then.
 */
const needsImport = {
  color: "amber",
  icon: "info.circle",
  title: "Import your scores",
  text: "Sync your best scores from PIU Game to unlock recommendations.",
  button: undefined,
} as const;

/**
 * Keyed by the goal that is finished, so each button names the other one.
 */
const completed = {
  title: {
    color: "accent",
    icon: "checkmark.circle.fill",
    title: "All titles earned!",
    text: "Switch to Pumbility to keep pushing your scores higher.",
    button: "Switch to Pumbility",
  },
  pumbility: {
    color: "accent",
    icon: "checkmark.circle.fill",
    title: "Frontier cleared",
    text: "Nothing to upgrade right now — try a different mode or refresh.",
    button: "Switch to Title",
  },
} as const;

type StatusCardProps = {
  status: "needs_import" | "all_completed";
  goal: Goal;
  onSwitchGoal: () => void;
};

/** What to do next where the service has nothing to pick from. */
export function StatusCard({ status, goal, onSwitchGoal }: StatusCardProps) {
  const { theme } = useTheme();
  const told = status === "needs_import" ? needsImport : completed[goal];
  // `ink` colors the border, icon and title, `tint` the background.
  const { ink, tint } = markOf(theme, told.color);
  return (
    <Card style={{ backgroundColor: tint, borderColor: ink }}>
      <Row gap="m" align="flex-start">
        <IconSymbol name={told.icon} color={ink} />
        <Column fill gap="xs">
          <Txt kind="heading" color={ink}>
            {told.title}
          </Txt>
          <Txt kind="small" color="textMuted">
            {told.text}
          </Txt>
        </Column>
      </Row>
      {told.button && <Button label={told.button} onPress={onSwitchGoal} />}
    </Card>
  );
}
