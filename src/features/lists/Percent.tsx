import { inkOf } from "@/ui/colors";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { progressColor } from "./progress";

type PercentProps = { pct: number; weight?: TxtProps["weight"] };

/** How much of a list is done, in the colour of its bar. */
export function Percent({ pct, weight = "800" }: PercentProps) {
  const { theme } = useTheme();
  const color = progressColor(pct);
  return (
    <Txt kind="small" weight={weight} color={color ? inkOf(theme, color) : "textMuted"}>
      {`${pct}%`}
    </Txt>
  );
}
