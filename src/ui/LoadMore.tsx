import { ActivityIndicator, StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { Button } from "./Button";
import { space, touchSize } from "./scale";
import { ErrorLine } from "./states";
import { Txt } from "./Txt";
import { useTheme } from "./theme";
import type { useNextPage } from "./usePages";

type LoadMoreProps = {
  next: ReturnType<typeof useNextPage>;
  /** For a failure that says nothing of itself. */
  errorText: string;
  /** Stands below the last entry. */
  end?: string;
  /** The list loads by itself when its end comes near. */
  auto?: boolean;
};

/** The foot of a list that loads page by page. */
export function LoadMore({ next, errorText, end, auto }: LoadMoreProps) {
  const { theme } = useTheme();
  const { isLoading, failure, hasMore, load } = next;
  return (
    <View style={styles.foot}>
      {isLoading ? (
        <ActivityIndicator color={theme.spinner} />
      ) : failure ? (
        <ErrorLine fallback={errorText} error={failure} onRetry={load} />
      ) : hasMore ? (
        !auto && <Button label={t("common.loadMore")} variant="secondary" onPress={load} />
      ) : (
        end && (
          <Txt kind="small" color="textDim" align="center">
            {end}
          </Txt>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    minHeight: touchSize,
    alignItems: "center",
    justifyContent: "center",
    padding: space.m,
  },
});
