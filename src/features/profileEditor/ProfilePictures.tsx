/*
 * Shows the avatar on its backdrop and offers the ways to change both. Sprites and backdrops are
 * chosen in a sheet that the parent opens through `onOpenPicker`, and the choice comes back as new
 * props. A photo is picked from here and handed up through `onChangeAvatar`. Nothing is kept or
 * saved in this component.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { GalleryAsset } from "@/api/records/gallery";
import { Picture } from "@/platform/Picture";
import { Avatar } from "@/ui/Avatar";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { SettingsCard } from "@/ui/SettingsCard";
import { SettingsRow } from "@/ui/SettingsRow";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { pickAvatarPhoto } from "./avatarPhoto";
import type { PickerMode } from "./picker/Gallery";
import { backdropLabel, prettify } from "./picker/galleryGroups";

type ProfilePicturesProps = {
  /**
   * Empty means no avatar. A picked sprite gives its `url`, an uploaded photo a data URL.
   */
  avatar: string;
  /**
   * The screen looks it up in the gallery, so it is undefined until that has loaded, even if a
   * backdrop is set.
   */
  backdrop: GalleryAsset | undefined;
  /**
   * Gets the whole new value; an empty string removes the avatar.
   */
  onChangeAvatar: (avatar: string) => void;
  onOpenPicker: (mode: PickerMode) => void;
};

/** The avatar on its backdrop, and the ways to change them. */
export function ProfilePictures(props: ProfilePicturesProps) {
  const { avatar, backdrop, onChangeAvatar, onOpenPicker } = props;
  // Empty without a backdrop. The settings row and the preview each put their own words in its
  // place.
  const label = backdrop ? backdropLabel(backdrop.file) : "";
  // Told by the path alone: a data URL or an empty avatar isn't a sprite, and the row then invites
  // the player to pick one.
  const isSprite = avatar.startsWith("/revaru-assets/");
  // `pickAvatarPhoto` reports its own failures and then gives undefined, as it does when nothing
  // was picked. The check keeps the present avatar in those cases.
  const upload = async () => {
    const photo = await pickAvatarPhoto();
    if (photo) onChangeAvatar(photo);
  };
  return (
    <Column gap="m">
      <Preview
        avatar={avatar}
        backdrop={fullImageUrl(backdrop?.url)}
        label={label}
        onPress={() => onOpenPicker("sprite")}
      />
      <SettingsCard>
        <SettingsRow
          picture={<Emoji>🕹️</Emoji>}
          label="Sprite avatar"
          hint={isSprite ? "Pixel hero selected" : "Pick a pixel hero"}
          onPress={() => onOpenPicker("sprite")}
        />
        <SettingsRow
          picture={<Emoji>🏔️</Emoji>}
          label="Hero backdrop"
          hint={prettify(label) || "None"}
          onPress={() => onOpenPicker("hero")}
        />
      </SettingsCard>
      <Row gap="s" justify="center" wrap>
        <Button
          small
          variant="secondary"
          icon="photo"
          label="Upload a photo instead"
          onPress={() => void upload()}
        />
        {avatar !== "" && (
          <Button small variant="danger" label="Remove avatar" onPress={() => onChangeAvatar("")} />
        )}
      </Row>
    </Column>
  );
}

type PreviewProps = {
  avatar: string;
  /**
   * The full address, or undefined. It also decides on the scrim and on the colour of the label.
   */
  backdrop: string | undefined;
  label: string;
  onPress: () => void;
};

/**
 * The order of the children is the order of the layers: the picture, the scrim that darkens it,
 * then the avatar and the label. Without a backdrop the label stands on the bare card, so it takes
 * a theme colour instead of white.
 */
function Preview({ avatar, backdrop, label, onPress }: PreviewProps) {
  const { theme } = useTheme();
  return (
    <Card style={styles.preview}>
      {backdrop && (
        <>
          <Picture source={backdrop} style={StyleSheet.absoluteFill} />
          <View style={[StyleSheet.absoluteFill, styles.scrim]} />
        </>
      )}
      <Press label="Change avatar" onPress={onPress}>
        <Avatar image={avatar} size={96} />
        <View
          style={[styles.badge, { backgroundColor: theme.accentDeep, borderColor: theme.card }]}
        >
          <IconSymbol name="pencil" size={14} color="#ffffff" />
        </View>
      </Press>
      <Txt
        kind="eyebrow"
        color={backdrop ? "#ffffff" : "textMuted"}
        align="center"
        style={backdrop && styles.onPicture}
      >
        {(label || "no backdrop").toUpperCase()}
      </Txt>
    </Card>
  );
}

/**
 * Hidden from screen readers, because the row's own label already says what it is for.
 */
const Emoji = ({ children }: { children: string }) => (
  <Txt aria-hidden kind="title">
    {children}
  </Txt>
);

/**
 * The scrim and the text shadow keep the white label legible on a bright picture. The badge is
 * positioned absolutely, so it overlaps the avatar's corner without moving it.
 */
const styles = StyleSheet.create({
  preview: { alignItems: "center", paddingVertical: space.xl },
  scrim: { backgroundColor: "rgba(0,0,0,0.25)" },
  badge: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 2,
  },
  onPicture: {
    textShadowColor: "rgba(0,0,0,0.8)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});
