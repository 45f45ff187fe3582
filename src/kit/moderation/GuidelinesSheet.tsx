/*
 * Asks the player to agree to the guidelines and passes the answer back to the moderation
 * provider, which decides when the sheet is visible. Agreeing is first saved with the service;
 * only a successful save clears the earlier refusals and answers true. A failed save leaves the
 * sheet open with a notice, so the button can be pressed again. Every way of declining answers
 * false.
 */
import { type Mutation, useQueryClient } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import { ApiError } from "@/api/client";
import { moderationApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { BottomSheet } from "@/ui/BottomSheet";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column } from "@/ui/Row";
import { radius, touchSize } from "@/ui/scale";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useWrite } from "@/ui/useWrite";
import { GuidelinesLink } from "./GuidelinesLink";
import { GUIDELINE_POINTS } from "./guidelinePoints";
import { useModeration } from "./ModerationProvider";

/** Asks once, before a player's first post, comment or message. Mounted at the root. */
export function GuidelinesSheet() {
  // The inner component mounts only while the sheet is asked for, so an error from an earlier
  // attempt isn't kept in its state.
  const { guidelinesVisible } = useModeration();
  return guidelinesVisible && <Guidelines />;
}

function Guidelines() {
  const { resolveGuidelines } = useModeration();
  // Failed writes stay in the mutation cache with their error, which is where screens can still
  // find a refusal after it happened.
  const writes = useQueryClient().getMutationCache();
  const { write, isPending, error } = useWrite({
    name: "accept-guidelines",
    nowOrNever: true,
    mutationFn: moderationApi.acceptGuidelines,
    // Runs only once the service has accepted the agreement, so a failed save never counts as
    // consent.
    onSuccess() {
      // What was refused for want of it would go on asking people to agree.
      const isRefused = ({ state: { error: reason } }: Mutation) =>
        reason instanceof ApiError && reason.code === "guidelines_required";
      // findAll returns a new array, so removing from the cache inside the loop skips nothing.
      // Other failed writes don't match the predicate and keep their errors.
      for (const refused of writes.findAll({ predicate: isRefused })) writes.remove(refused);
      // Answers last, so that whatever goes on after the agreement no longer meets the old
      // refusals.
      resolveGuidelines(true);
    },
  });
  // Shared by the backdrop and the button: closing the sheet must also give an answer, or whoever
  // asked would be left without one.
  const notNow = () => resolveGuidelines(false);

  return (
    <BottomSheet
      visible
      onClose={notNow}
      backdropLabel="Not now"
      closeLabel={null}
      title="Before you post"
      subtitle="Tavoro is a shared space. Please agree to the Community Guidelines — it only takes a moment, and we only ask once."
      icon={<Shield />}
      footer={
        <Column gap="s">
          {error && <Notice text={errorText(error, "Could not save. Please try again.")} />}
          <Button
            block
            label="I agree to the Community Guidelines"
            busy={isPending}
            onPress={() => write()}
          />
          <Button block variant="text" label="Not now" disabled={isPending} onPress={notNow} />
        </Column>
      }
    >
      {GUIDELINE_POINTS.map(({ title, body }) => (
        <Card key={title}>
          <Column gap="xxs">
            <Txt kind="label">{title}</Txt>
            <Txt kind="small" color="textMuted">
              {body}
            </Txt>
          </Column>
        </Card>
      ))}
      <Txt kind="small" color="textMuted">
        Every post, comment and message can be reported, and any account can be blocked. Reports are
        reviewed within 24 hours; content that breaks these rules is removed and repeat offenders
        are banned. There is no tolerance for objectionable content or abusive users.
      </Txt>
      <GuidelinesLink label="Read the full Community Guidelines ›" />
    </BottomSheet>
  );
}

function Shield() {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.shield}>
      <IconSymbol name="checkmark.shield.fill" size={24} color="accent" />
    </View>
  );
}

/**
 * Built from the theme, unlike the static styles elsewhere in this folder, because the tint behind
 * the icon differs between themes.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    shield: {
      width: touchSize,
      height: touchSize,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.m,
      backgroundColor: theme.accentTint,
    },
  });
