import { useEffect, useRef } from "react";
import { type BlurEvent, StyleSheet, View, type ViewInstance } from "react-native";
import type { B1gOneChart } from "@/api/records/practice";
import { useDraft } from "@/lib/drafts";
import { englishNumber } from "@/lib/figures";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Chips } from "@/ui/Chips";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { shortScore } from "../labels";
import { useTarget } from "../queries";
import { TARGET_PRESETS, targetFromText, targetText, typedTargets } from "./target";

/** In browsers, a press takes the focus from the field before it counts. On phones, the field keeps it. */
function movesInto(form: ViewInstance | null, event: BlurEvent) {
  const { relatedTarget } = event as unknown as FocusEvent;
  return !!relatedTarget && !!(form as unknown as Node).contains(relatedTarget as Node);
}

/** The score that the player wants to reach on a chart: typed, or one of the presets. */
export function TargetForm({ chart }: { chart: B1gOneChart }) {
  const { chart_key, target_score } = chart;
  const { user } = useAuth();
  const [typed, setTyped] = useDraft(typedTargets, user?.id, chart_key);
  const { write, isPending, error, input, forgetError } = useTarget(chart_key, (saved) =>
    setTyped((now) => (now === targetText(saved.target_score) ? undefined : now)),
  );
  const form = useRef<ViewInstance>(null);
  const stored = targetText(target_score);
  const text = typed ?? stored;
  // What equals the stored target would hide a later one, and be saved over it. During a save, that is about to change.
  const isSpent = typed === stored && !isPending;
  useEffect(() => {
    if (isSpent) setTyped(undefined);
  });

  const save = (target: number) => {
    setTyped(() => targetText(target));
    write({ target_score: target });
  };
  const saveText = (known: number) => {
    const target = targetFromText(text);
    if (target !== known) save(target);
    else if (target === target_score) setTyped(undefined);
  };
  const leave = (event: BlurEvent) => {
    // Saving now would lock the button that is being pressed. One that is locked already drops the press.
    if (!isPending && movesInto(form.current, event)) return;
    // The notice of a failure takes the focus, too. What has just failed isn't sent again by that.
    saveText(isPending || error ? (input?.target_score ?? target_score) : target_score);
  };

  return (
    <Section title="TARGET">
      <View ref={form} style={styles.form}>
        <Row gap="s">
          <Column fill>
            <Field
              value={text}
              onChangeText={setTyped}
              placeholder="e.g. 985000"
              accessibilityLabel="Target score"
              keyboardType="number-pad"
              // The key takes the focus away, and that saves.
              returnKeyType="done"
              onFocus={forgetError}
              onBlur={leave}
            />
          </Column>
          <Button
            label="Set"
            busy={isPending}
            busyLabel="Saving…"
            onPress={() => saveText(target_score)}
          />
          {target_score > 0 && (
            <Button
              variant="secondary"
              label="Clear"
              disabled={isPending}
              onPress={() => save(0)}
            />
          )}
        </Row>
        <Row gap="s" wrap>
          <Chips
            options={TARGET_PRESETS.map((value) => ({
              value,
              label: shortScore(value),
              disabled: isPending,
            }))}
            value={target_score}
            onChange={save}
          />
        </Row>
        <TargetStatus chart={chart} />
      </View>
    </Section>
  );
}

function TargetStatus({ chart: { target_score, target_met, best } }: { chart: B1gOneChart }) {
  const score = best?.score ?? 0;
  if (target_score > 0 && target_met) {
    return <Txt kind="small" color="success">{`Met — your best is ${englishNumber(score)}.`}</Txt>;
  }
  return (
    <Txt kind="small" color="textMuted">
      {target_score > 0
        ? `${englishNumber(Math.max(0, target_score - score))} to go.`
        : "A score to beat on this chart. It shows on the list until you pass it."}
    </Txt>
  );
}

const styles = StyleSheet.create({ form: { gap: space.m } });
