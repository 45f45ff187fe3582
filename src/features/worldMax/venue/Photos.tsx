/*
 * Shows a venue's photos in a grid, below a caption field and a button for adding one. A press
 * runs `choose` through `picking.pick`; `choose` gets a photo and hands its upload to `add` from
 * `useAddPhoto`, which also holds the caption, the sending state and the error. The grid draws
 * only what `photos` holds, so a new photo appears once the parent passes a list that includes it.
 */
import { StyleSheet, View } from "react-native";
import type { WorldMaxPhoto } from "@/api/records/worldMax";
import { authorName } from "@/kit/people/authorName";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import type { Picking } from "@/kit/photos/usePicking";
import { Picture } from "@/platform/Picture";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { EmptyState, ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { brand } from "@/ui/themes";
import { useAddPhoto } from "./queries";

type PhotosProps = {
  id: string;
  photos: readonly WorldMaxPhoto[];
  /**
   * Belongs to the parent, so it outlasts this component when the viewer changes tabs.
   */
  picking: Picking;
  onAdded: () => void;
};

export function Photos({ id, photos, picking, onAdded }: PhotosProps) {
  // Picking and sending are separate phases. The button is busy through both, but the caption
  // field rests only during `isPending`, so the caption can still be edited while a photo is being
  // picked.
  const { caption, setCaption, add, isPending, error, hideError } = useAddPhoto(id, onAdded);
  // The old error goes first, so that it does not stand beside a new attempt. If no photo comes
  // back, nothing is sent.
  const choose = async () => {
    hideError();
    const picked = await pickPhoto({ quality: 0.88, name: "world-max-venue.jpg" });
    if (picked) add(picked.upload);
  };
  return (
    <Column gap="l">
      <SectionHeading
        eyebrow="COMMUNITY PHOTOS"
        title="Show what is there now"
        description="Upload photos you took or have permission to share. Real photos are verification evidence."
      />
      <Column gap="s">
        <Row gap="s" align="flex-start">
          <Column fill rests={isPending}>
            <Field
              placeholder="Optional caption"
              maxLength={180}
              value={caption}
              onChangeText={setCaption}
            />
          </Column>
          <Button
            icon="camera.fill"
            label="Add photo"
            busy={picking.isPicking || isPending}
            onPress={() => picking.pick(choose)}
          />
        </Row>
        {error && <ErrorLine error={error} fallback="Could not upload the photo" />}
      </Column>
      {photos.length ? (
        <View style={styles.grid}>
          {photos.map((photo, index) => (
            <View
              key={photo.id}
              {...spoken(
                `Photo by ${authorName(photo.username)}${photo.caption ? `: ${photo.caption}` : ""}`,
              )}
              style={[styles.tile, index % 5 === 0 && styles.wide]}
            >
              <Picture source={photo.image_data} fadeMs={150} style={StyleSheet.absoluteFill} />
              <View style={styles.words}>
                <Txt kind="small" weight="700" color={brand.white} numberOfLines={1}>
                  {authorName(photo.username)}
                </Txt>
                {!!photo.caption && (
                  <Txt kind="small" color={brand.white} numberOfLines={2}>
                    {photo.caption}
                  </Txt>
                )}
              </View>
            </View>
          ))}
        </View>
      ) : (
        <EmptyState
          icon="photo"
          title="No community photos yet"
          body="A clear venue or cabinet photo makes this place much easier to recognise."
        />
      )}
    </Column>
  );
}

/**
 * Tiles 0, 5, 10 and so on are `wide`. Two of the others take 97.2% of a row, and `space-between`
 * leaves the remaining 2.8% as the gap between them. Below a grid width of 272, twice `minWidth`,
 * two no longer fit and each takes its own row. `overflow: "hidden"` cuts the picture to the
 * rounded corners, and the gradient under `words` keeps white text legible on a bright photo.
 */
const styles = StyleSheet.create({
  // One across, then two rows of two.
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: space.m,
  },
  tile: {
    width: "48.6%",
    minWidth: 136,
    height: 230,
    justifyContent: "flex-end",
    borderRadius: radius.m,
    overflow: "hidden",
  },
  wide: { width: "100%" },
  words: {
    padding: space.m,
    paddingTop: space.xl,
    backgroundImage: "linear-gradient(rgba(5,8,6,0) 0%, rgba(5,8,6,0.85) 100%)",
  },
});
