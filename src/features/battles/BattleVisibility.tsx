/*
 * Shows who can see a battle, as a switch for those who may change it and as plain text for the
 * others. The parent owns the value.
 */
import { StyleSheet } from "react-native";
import { Column } from "@/ui/Row";
import { SwitchRow } from "@/ui/SwitchRow";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type BattleVisibilityProps = {
  isPublic: boolean;
  /** Missing for those who may only see it. */
  onChange?: (isPublic: boolean) => void;
  /**
   * Only the switch uses it, and turns it into a text that says what is being saved.
   */
  saving?: boolean;
};

/** Who can follow the battle. */
export function BattleVisibility({ isPublic, onChange, saving }: BattleVisibilityProps) {
  const hint = isPublic
    ? "Anyone on Tavoro can see this battle."
    : "Only the host and participants can see this battle.";
  // The handler itself decides which form is drawn, so passing one to a mere viewer would give
  // them a switch.
  if (onChange) {
    return (
      <SwitchRow
        label="Public battle"
        hint={hint}
        on={isPublic}
        onChange={onChange}
        saving={saving && "Saving visibility"}
      />
    );
  }
  // As one accessible element, both texts are read out together.
  return (
    <Column accessible style={styles.row}>
      <Txt kind="label">{isPublic ? "Public battle" : "Private battle"}</Txt>
      <Txt kind="small" color="textMuted">
        {hint}
      </Txt>
    </Column>
  );
}

const styles = StyleSheet.create({ row: { paddingVertical: space.s } });
