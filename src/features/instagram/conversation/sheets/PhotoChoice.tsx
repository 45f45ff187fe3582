import { StyleSheet, View } from "react-native";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import type { PickedImage } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { notifyFailure } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useWrite } from "@/ui/useWrite";
import { photoUpload } from "./photoUpload";

type PhotoChoiceProps = {
  threadId: string;
  photo: PickedImage | undefined;
  onChange: (photo: PickedImage | undefined) => void;
};

/** The photo that a customer will get. */
export function PhotoChoice({ threadId, photo, onChange }: PhotoChoiceProps) {
  const { theme } = useTheme();
  // While this is open, the sheet tells of a failed upload. Afterwards a notice does.
  useWrite(photoUpload(threadId));
  const pick = async () => {
    const picked = await pickPhoto({ quality: 0.9, crop: [1, 1] });
    if (picked) onChange(picked);
  };
  const tellFailure = (failure: unknown) => notifyFailure("Could not choose a photo", failure);
  return (
    <Row gap="m">
      {photo ? (
        <Picture source={photo.uri} style={styles.preview} />
      ) : (
        <View style={[styles.preview, styles.empty, { borderColor: theme.borderStrong }]}>
          <IconSymbol name="photo" size={28} color={theme.textDim} />
        </View>
      )}
      <Column fill gap="s" align="flex-start">
        <Button
          small
          variant="secondary"
          icon="photo"
          label={photo ? "Replace image" : "Choose photo"}
          onPress={() => void pick().catch(tellFailure)}
        />
        {photo ? (
          <Button
            small
            variant="text"
            icon="trash"
            label="Remove"
            onPress={() => onChange(undefined)}
          />
        ) : (
          <Txt kind="caption" weight="800" color="danger">
            Required
          </Txt>
        )}
      </Column>
    </Row>
  );
}

const styles = StyleSheet.create({
  preview: { width: 84, height: 84, borderRadius: radius.m },
  empty: { alignItems: "center", justifyContent: "center", borderWidth: 1, borderStyle: "dashed" },
});
