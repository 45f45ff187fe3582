import { StyleSheet, Text, View } from "react-native";
import { SUPPORT_EMAIL } from "@/settings";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { themes } from "@/ui/themes";

type RootErrorScreenProps = { error: unknown; retry: () => unknown };

/** Replaces the whole app, including the providers, so it can't use any of them. */
export function RootErrorScreen({ error, retry }: RootErrorScreenProps) {
  const detail = (error instanceof Error && error.message) || "Something went wrong.";
  return (
    <View style={styles.page} role="alert">
      <View style={styles.card}>
        <Text style={styles.brand}>TAVORO</Text>
        <Text style={styles.title}>Something went wrong</Text>
        <Text style={styles.body}>
          {`The screen hit an error and could not be drawn. Your account and data are fine — try again, and if it keeps happening, restart the app or email ${SUPPORT_EMAIL}.`}
        </Text>
        <Text style={styles.detail} numberOfLines={4}>
          {detail}
        </Text>
        <Press onPress={() => void retry()} style={styles.button}>
          <Text style={styles.buttonText}>Try again</Text>
        </Press>
      </View>
    </View>
  );
}

const theme = themes.dark;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: space.l,
    backgroundColor: theme.bg,
  },
  card: {
    width: "100%",
    maxWidth: 420,
    gap: space.m,
    padding: space.xl,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: theme.border,
    backgroundColor: theme.card,
  },
  brand: { fontSize: 11, fontWeight: "900", letterSpacing: 2, color: theme.accent },
  title: { fontSize: 20, fontWeight: "800", color: theme.text },
  body: { fontSize: 14, lineHeight: 20, color: theme.textMuted },
  detail: { fontSize: 12, color: theme.textDim },
  button: {
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    backgroundColor: theme.accent,
  },
  buttonText: { fontSize: 15, fontWeight: "800", color: theme.textOnAccent },
});
