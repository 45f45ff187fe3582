import { StyleSheet, View } from "react-native";
import type { SkillDescriptionSegment } from "@/api/records/skills";
import { Picture } from "@/platform/Picture";
import { Txt } from "@/ui/Txt";

type SkillDescriptionParagraphProps = { segments: readonly SkillDescriptionSegment[] };

/** A text with small pictures between its words. */
export const SkillDescriptionParagraph = ({ segments }: SkillDescriptionParagraphProps) => (
  <Txt style={styles.paragraph}>
    {segments.map(({ type, url, text }, place) =>
      type === "image" && url ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text have nothing else
        <View key={place} style={styles.frame}>
          <Picture source={url} contentFit="contain" style={picture} />
        </View>
      ) : (
        text
      ),
    )}
  </Txt>
);

const picture = { width: 24, height: 24 };

const styles = StyleSheet.create({
  // Room for the pictures.
  paragraph: { lineHeight: 28 },
  // Padding, as Android leaves out the margins of what stands in a text.
  // Moved down, as pictures stand on the line of the letters.
  frame: { width: 26, height: 24, paddingHorizontal: 1, transform: [{ translateY: 6 }] },
});
