import { ActivityIndicator } from "react-native";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** A spinner with a sentence, which may take several lines. */
export function Loading({ label }: { label: string }) {
  const { theme } = useTheme();
  return (
    <Column gap="m" pad="xl" align="center" aria-busy>
      <ActivityIndicator color={theme.spinner} size="large" />
      <Txt kind="small" color="textMuted" align="center">
        {label}
      </Txt>
    </Column>
  );
}
