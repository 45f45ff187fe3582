/*
 * Shows how far a venue's details can be relied on and lets the viewer report that they hold, need
 * an update or that the place has closed. `verificationOf` turns the summary and the current time
 * into the words and the doubt flag. The three buttons share one `write` from `useVerifyVenue`, so
 * a report under way disables them all. Nothing here alters the summary; a changed one has to come
 * from the parent.
 */
import { StyleSheet, View } from "react-native";
import type { WorldMaxVerificationSummary } from "@/api/records/worldMax";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Dot } from "@/ui/Dot";
import { Column, Row } from "@/ui/Row";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { useVerifyVenue } from "./queries";
import { verificationOf } from "./reports";

type VerificationProps = { id: string; summary: WorldMaxVerificationSummary | undefined };

/** What players have reported about the venue, and the viewer's own report. */
export function Verification({ id, summary }: VerificationProps) {
  const { title, line, isDoubted } = verificationOf(summary, useNow());
  // `input` tells which report is being sent. While "closed" is pending, all three buttons are
  // disabled but only "Venue closed" looks busy. `isPending` is tested as well, so an input left
  // over from a finished report would not keep its button busy.
  const { write, isPending, input, error } = useVerifyVenue(id);
  return (
    <Card>
      <Row gap="m" align="flex-start">
        <View style={styles.dot}>
          <Dot color={isDoubted ? "danger" : "accent"} />
        </View>
        <Column fill gap="xxs">
          <Txt kind="label" weight="700" color={isDoubted ? "danger" : "text"}>
            {title}
          </Txt>
          <Txt kind="small" color="textMuted">
            {line}
          </Txt>
        </Column>
      </Row>
      <Button
        icon="checkmark.circle.fill"
        label="I can confirm this"
        busy={isPending && input === "confirmed"}
        disabled={isPending}
        onPress={() => write("confirmed")}
      />
      <Txt kind="small" color="textMuted">
        Something changed?
      </Txt>
      <Row gap="s" wrap>
        <Button
          small
          variant="danger"
          label="Needs update"
          busy={isPending && input === "needs_update"}
          disabled={isPending}
          onPress={() => write("needs_update")}
        />
        <Button
          small
          variant="danger"
          label="Venue closed"
          busy={isPending && input === "closed"}
          disabled={isPending}
          onPress={() => write("closed")}
        />
      </Row>
      {error && <ErrorLine error={error} fallback="Could not confirm this venue" />}
    </Card>
  );
}

// Beside the first line.
const styles = StyleSheet.create({ dot: { paddingTop: 6 } });
