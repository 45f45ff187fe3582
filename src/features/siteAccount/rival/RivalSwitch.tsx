/*
 * Draws a card with the state of the rival feature and a button that asks the caller to flip it.
 * It holds no state of its own: isOn decides the hint, the button's label and its selected look,
 * so a press shows no effect until the caller passes a new value.
 */
import { Card } from "@/ui/Card";
import { PickButton } from "@/ui/PickButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type RivalSwitchProps = { isOn: boolean; disabled: boolean; onToggle: () => void };

export function RivalSwitch({ isOn, disabled, onToggle }: RivalSwitchProps) {
  const { theme } = useTheme();
  return (
    <Card>
      <Row gap="m">
        <Column fill>
          <Txt kind="label">Rival feature</Txt>
          <Txt kind="small" color="textMuted">
            {isOn ? "On — rival scores show in game." : "Off — turning it off clears your rival."}
          </Txt>
        </Column>
        <PickButton
          label={isOn ? "ON" : "OFF"}
          accessibilityLabel={`Rival feature: ${isOn ? "ON" : "OFF"}`}
          selected={isOn}
          color={theme.accent}
          ink={theme.textOnAccent}
          disabled={disabled}
          onPress={onToggle}
        />
      </Row>
    </Card>
  );
}
