import { StyleSheet } from "react-native";
import { errorText } from "@/lib/errors";
import { Button } from "@/ui/Button";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";

/** Why news or older items didn't come. It takes no more room than the button to load them. */
export function FeedFailure({ error, onRetry }: { error: unknown; onRetry: () => void }) {
  return (
    <Row gap="m" role="alert">
      <Txt kind="small" color="danger" style={styles.words}>
        {errorText(error, "Failed to load feed")}
      </Txt>
      <Button label="Try again" variant="secondary" small onPress={onRetry} />
    </Row>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
