import { useWindowDimensions } from "react-native";
import { inkOf, inks } from "@/ui/colors";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** Gold, silver and bronze in every theme. */
const medals = [inks.amber, "#e5e7eb", "#fb923c"] as const;

type RankProps = Pick<TxtProps, "kind" | "style"> & { rank: number };

/** A place in one of the rankings. */
export function Rank({ rank, kind = "label", style }: RankProps) {
  const { theme } = useTheme();
  const { fontScale } = useWindowDimensions();
  const medal = medals[rank - 1];
  return (
    <Txt
      kind={kind}
      weight="900"
      align="center"
      tabular
      color={medal ? inkOf(theme, medal) : "textMuted"}
      // Room for two digits, so that what follows stands in one column.
      style={style ?? { minWidth: 20 * fontScale }}
    >
      {rank}
    </Txt>
  );
}
