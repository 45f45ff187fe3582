import type { ErrorBoundaryProps } from "expo-router";
import { Button } from "@/ui/Button";
import { Column } from "@/ui/Row";
import { ErrorState } from "@/ui/states";
import { goBack } from "./openPath";
import { Screen } from "./Screen";

/** Replaces a page that failed to render. The rest of the app keeps working. */
export function PageFailure({ retry }: ErrorBoundaryProps) {
  return (
    <Screen top="none" scroll={false}>
      <Column fill justify="center" align="center">
        <ErrorState
          error={null}
          fallback="This page could not be shown."
          onRetry={() => void retry()}
        />
        <Button variant="text" label="Go back" onPress={() => goBack()} />
      </Column>
    </Screen>
  );
}
