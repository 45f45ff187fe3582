/*
 * The last resort when the app can't be drawn: a card with an apology, the error's message and a
 * button that tries again. It takes its colours and fonts from constants and uses React Native's
 * own Text, so it needs no theme from above.
 */
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { SUPPORT_EMAIL } from "@/settings";
import { useAnnouncement } from "@/ui/Outcome";
import { Press } from "@/ui/Press";
import { font, radius, space } from "@/ui/scale";
import { themes } from "@/ui/themes";

/**
 * Anything can be thrown in JavaScript, so `error` may not be an Error. A thrown string, or an
 * Error with an empty message, shows the general sentence instead.
 */
type RootErrorScreenProps = { error: unknown; retry: () => unknown };

/** Replaces the whole app, including the providers, so it can't use any of them. */
export function RootErrorScreen({ error, retry }: RootErrorScreenProps) {
  useAnnouncement(title);
  return (
    <ScrollView style={styles.ground} contentContainerStyle={styles.page}>
      <View style={styles.card} role="alert">
        <Text style={styles.brand}>TAVORO</Text>
        <Text style={styles.title} role="heading">
          {title}
        </Text>
        <Text style={styles.body}>
          {`The screen hit an error and could not be drawn. Your account and data are fine — try again, and if it keeps happening, restart the app or email ${SUPPORT_EMAIL}.`}
        </Text>
        <Text style={styles.detail} numberOfLines={4}>
          {(error instanceof Error && error.message) || "Something went wrong."}
        </Text>
        <Press onPress={() => void retry()} style={styles.button}>
          <Text style={styles.buttonText}>Try again</Text>
        </Press>
      </View>
    </ScrollView>
  );
}

/**
 * Declared below its use, which works because the component runs only after the module has been
 * evaluated. It is both spoken and shown.
 */
const title = "Something went wrong";
/**
 * Fixed to dark, whatever theme the user has chosen, as that choice can't be read here.
 */
const theme = themes.dark;

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: theme.bg },
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: space.l },
  card: {
    width: "100%",
    maxWidth: 420,
    gap: space.m,
    padding: space.xl,
    borderRadius: radius.l,
    borderWidth: 1,
    borderColor: theme.border,
    backgroundColor: theme.card,
  },
  brand: { ...font.eyebrow, color: theme.accent },
  title: { ...font.title, color: theme.text },
  body: { ...font.body, color: theme.textMuted },
  detail: { ...font.small, color: theme.textDim },
  button: {
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.m,
    backgroundColor: theme.accent,
  },
  buttonText: { ...font.body, fontWeight: "800", color: theme.textOnAccent },
});
