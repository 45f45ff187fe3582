/*
 * Shows a form's picture with buttons to choose, replace or remove it. The image is held by the
 * parent: it comes in as value, and each change goes out through onChange, so nothing changes on
 * screen until the parent passes the new value back. A press runs pick, which waits for pickPhoto
 * and reports only a real choice.
 */
import { StyleSheet, View } from "react-native";
import type { PickedImage } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { notifyFailure } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { pickPhoto } from "./pickPhoto";

type ImageChoiceProps = {
  label?: string;
  /**
   * Null and undefined both count as no picture: the empty frame is shown, and the caption too if
   * required is set.
   */
  value: PickedImage | null | undefined;
  /**
   * Gets null only from the Remove button. A cancelled choice doesn't call it.
   */
  onChange: (image: PickedImage | null) => void;
  disabled?: boolean;
  /** The shape, as width and height, to which it is cropped. */
  aspect?: [number, number];
  required?: boolean;
};

/** A picture that is chosen for a form, and sent with the rest. */
export function ImageChoice(props: ImageChoiceProps) {
  const { label = "Choose image", value: image, onChange, disabled, required } = props;
  // Square unless told otherwise, like the 66 by 66 preview.
  const { aspect = [1, 1] } = props;
  const { theme } = useTheme();
  const pick = async () => {
    const picked = await pickPhoto({ quality: 0.9, crop: aspect });
    // Nothing is picked if access was refused, which pickPhoto has told the user already, or if
    // the list came back empty. The picture chosen before then stays.
    if (picked) onChange(picked);
  };
  // Catches whatever pick throws, including an error from onChange, since that is called inside it
  // too.
  const tellFailure = (failure: unknown) => notifyFailure("Could not choose a photo", failure);
  return (
    <Row gap="m">
      {image ? (
        <Picture source={image.uri} style={styles.preview} />
      ) : (
        <View style={[styles.preview, styles.empty, { borderColor: theme.borderStrong }]}>
          <IconSymbol name="photo" size={24} color="textDim" />
        </View>
      )}
      <Column fill gap="s" align="flex-start">
        <Button
          small
          variant="secondary"
          icon="photo"
          label={image ? "Replace image" : label}
          disabled={disabled}
          onPress={() => void pick().catch(tellFailure)}
        />
        {image && (
          <Button
            small
            variant="text"
            icon="trash"
            label="Remove"
            disabled={disabled}
            onPress={() => onChange(null)}
          />
        )}
        {!image && required && (
          <Txt kind="caption" weight="800" color="danger">
            Required
          </Txt>
        )}
      </Column>
    </Row>
  );
}

const styles = StyleSheet.create({
  preview: { width: 66, height: 66, borderRadius: radius.s },
  empty: { alignItems: "center", justifyContent: "center", borderWidth: 1 },
});
