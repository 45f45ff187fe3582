/*
 * Shows the cabinets as a rail of picture cards and hands the code of the pressed one to
 * `onChoose`. The choice isn't held here: the parent keeps it and passes it back as `chosen`,
 * which marks the card in the next render. `useChosenInView` gets that code too, along with the
 * rail's ref and the layout of each card, which it needs to bring the chosen one into view.
 */
import { StyleSheet } from "react-native";
import type { WorldMaxCabinet } from "@/api/records/worldMax";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useChosenInView } from "@/ui/useChosenInView";
import { CabinetArtwork } from "../cabinets/CabinetArtwork";

type CabinetChoiceProps = {
  cabinets: readonly WorldMaxCabinet[];
  /**
   * A cabinet's code, not its name. If no cabinet has it, no card is marked.
   */
  chosen: string;
  onChoose: (code: string) => void;
};

export function CabinetChoice({ cabinets, chosen, onChoose }: CabinetChoiceProps) {
  const styles = useThemedStyles(makeStyles);
  const { rail, place } = useChosenInView(chosen);
  return (
    <Section title="CABINET MODEL">
      <Rail ref={rail} gap="m">
        {cabinets.map(({ code, name: given }) => {
          // `||` and not `??`, so that an empty name gives way to the code as well as a missing
          // one.
          const name = given || code;
          const selected = code === chosen;
          return (
            <Press
              key={code}
              label={name}
              selected={selected}
              onPress={() => onChoose(code)}
              onLayout={place(code)}
              style={[styles.card, selected && styles.selected]}
            >
              <CabinetArtwork code={code} label={name} style={styles.picture} />
              <Row gap="xs" style={styles.caption}>
                <Txt
                  kind="small"
                  weight="700"
                  color={selected ? "text" : "textMuted"}
                  numberOfLines={2}
                  style={styles.name}
                >
                  {name}
                </Txt>
                {selected && <IconSymbol name="checkmark.circle.fill" size={16} color="accent" />}
              </Row>
            </Press>
          );
        })}
      </Rail>
    </Section>
  );
}

const width = 150;

/**
 * `selected` is laid over `card` and changes colours only. The border is 1 wide in both, so
 * choosing a card doesn't shift the others.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      width,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
      overflow: "hidden",
    },
    selected: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    picture: { width: "100%", aspectRatio: 1 },
    caption: { minHeight: 44, paddingHorizontal: space.s, paddingVertical: space.xs },
    name: { flex: 1 },
  });
