/*
 * Draws a line of accent text that can be pressed, at least touchSize high, with a chevron when it
 * leads to another page.
 */
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

export type ProgressActionProps = {
  text: string;
  /** What a screen reader says. */
  label: string;
  /**
   * ProgressPrompt and ProgressFooter both fill these props, so a change here reaches both.
   */
  onPress: () => void;
  /** Leads to another page. */
  onward?: boolean;
};

export function ProgressAction({ text, label, onPress, onward }: ProgressActionProps) {
  return (
    <Press
      label={label}
      dim={0.68}
      onPress={onPress}
      style={{ minHeight: touchSize, flexDirection: "row", alignItems: "center" }}
    >
      <Txt kind="small" weight="700" color="accent">
        {text}
      </Txt>
      {onward && <IconSymbol name="chevron.right" size={18} color="accent" />}
    </Press>
  );
}
