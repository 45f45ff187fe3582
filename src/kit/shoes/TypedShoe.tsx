/*
 * Draws the divider and three text fields for entering a pair by hand. The texts are held by the
 * owner, and each edit hands back the complete set.
 */
import { StyleSheet, View } from "react-native";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import type { ShoeDraft } from "./newShoe";

type Typed = ShoeDraft["typed"];
type TypedShoeProps = { typed: Typed; onChange: (typed: Typed) => void };

/** For a pair that isn't in the catalogue. */
export function TypedShoe({ typed, onChange }: TypedShoeProps) {
  // Gives a field its value and its handler by name, so the three fields differ only in their
  // labels and limits.
  const typing = (name: keyof Typed) => ({
    value: typed[name],
    // Makes a new object and keeps the other two texts. The new identity also tells the success
    // handler of useAddShoe that something was typed since sending.
    onChangeText: (text: string) => onChange({ ...typed, [name]: text }),
    autoCapitalize: "words" as const,
  });
  return (
    <>
      <Row gap="m">
        <View style={styles.rule}>
          <Rule />
        </View>
        <Txt kind="eyebrow" color="textDim">
          OR ADD MANUALLY
        </Txt>
        <View style={styles.rule}>
          <Rule />
        </View>
      </Row>
      <Field
        {...typing("make")}
        label="Make"
        placeholder="Nike, Adidas, New Balance…"
        maxLength={80}
      />
      <Field
        {...typing("model")}
        label="Model"
        placeholder="Pegasus 40, Free RN 2018…"
        maxLength={80}
      />
      <Field
        {...typing("colorway")}
        label="Colorway (optional)"
        placeholder="Black/White"
        maxLength={120}
      />
    </>
  );
}

const styles = StyleSheet.create({ rule: { flex: 1 } });
