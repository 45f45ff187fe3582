/*
 * Shows the photos of a chart in a rail and lets the player add, open and delete them. A picked
 * photo is held as a draft until the service has it, so one that failed can be sent again. The end
 * of the rail depends on that draft: a tile for the unsent photo if there is one, otherwise the
 * tile for adding while there is room. Saved photos come from the chart and change with the cached
 * board.
 */
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { B1gOneChart, B1gOnePhoto } from "@/api/records/practice";
import { useDraft } from "@/lib/drafts";
import type { PickedImage } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { type PhotoDraft, takenPhotos } from "@/shell/cameraPhotos";
import { useAuth } from "@/shell/session";
import { colorOf } from "@/ui/colors";
import { chooseAction } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Rail } from "@/ui/Rail";
import { Section } from "@/ui/Section";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { englishDayOf } from "../labels";
import { useAddPhoto, useDeletePhoto } from "../queries";
import { choosePhoto } from "./choosePhoto";
import { PhotoView } from "./PhotoView";

/**
 * Shown in the section's note and used to hide the tile for adding once six photos are saved.
 */
const MAX_CHART_PHOTOS = 6;

/** Photos of result screens, which prove on which judge a score was made. */
export function ResultPhotos({ chart }: { chart: B1gOneChart }) {
  const { chart_key, photos } = chart;
  const styles = useThemedStyles(makeStyles);
  // Holds the photo itself and not its id, so the view stays as it is when a refetch replaces the
  // list.
  const [open, setOpen] = useState<B1gOnePhoto>();
  const { user } = useAuth();
  // Made of the user and the chart, so an unsent photo doesn't turn up under another account or on
  // another chart.
  const draft: PhotoDraft = [user?.id, `practice ${chart_key}`];
  const [unsent, setUnsent] = useDraft(takenPhotos, ...draft);
  // Clears the draft only if it is still the photo that was sent. One picked in the meantime is
  // another object and stays.
  const adding = useAddPhoto(chart_key, (sent) =>
    setUnsent((now) => (now === sent ? undefined : now)),
  );
  // While a photo uploads its draft is hidden, and the tile for adding shows the progress in its
  // place. If the upload fails, the draft is still there and its tile comes back.
  const left = adding.isPending ? undefined : unsent;
  const deleting = useDeletePhoto(chart_key);
  return (
    <Section title="PHOTOS" note={`${photos.length}/${MAX_CHART_PHOTOS}`}>
      <View style={styles.photos}>
        <Txt kind="small" color="textMuted">
          A photo of the result screen shows the judge setting. The synced score cannot.
        </Txt>
        <Rail>
          {photos.map((photo) => (
            <Press
              key={photo.id}
              label={`Open photo from ${englishDayOf(photo.created_at)}`}
              onPress={() => setOpen(photo)}
              style={styles.photo}
            >
              <Picture
                source={fullImageUrl(photo.thumb_url) ?? ""}
                contentFit="cover"
                fadeMs={120}
                style={styles.tile}
              />
              <Txt kind="caption" color="textDim">
                {englishDayOf(photo.created_at)}
              </Txt>
            </Press>
          ))}
          {left && (
            <UnsentTile
              photo={left}
              lost={adding.isUnconfirmed ? adding.error : undefined}
              onSend={() => adding.write(left)}
              onDiscard={() => setUnsent(undefined)}
            />
          )}
          {/* Another photo would take its place. */}
          {!left && photos.length < MAX_CHART_PHOTOS && (
            <AddTile
              busy={adding.isPending}
              onPress={() => {
                // It was about another photo.
                adding.forgetError();
                choosePhoto(draft, adding.write);
              }}
            />
          )}
        </Rail>
      </View>
      {open && (
        <PhotoView
          photo={open}
          chart={chart}
          onClose={() => setOpen(undefined)}
          onDelete={() => {
            // The view closes without waiting for the service. The next line can still use the
            // photo, because setting the state doesn't change the variable of this render.
            setOpen(undefined);
            deleting.write(open);
          }}
        />
      )}
    </Section>
  );
}

type UnsentTileProps = {
  photo: PickedImage;
  /** It may have been added. */
  lost?: Error;
  onSend: () => void;
  /**
   * Drops the draft only. A photo that did reach the service stays there.
   */
  onDiscard: () => void;
};

/** A photo that was taken and didn't get through, or came back only after Android had ended the app. */
function UnsentTile({ photo, lost, onSend, onDiscard }: UnsentTileProps) {
  const styles = useThemedStyles(makeStyles);
  // A press asks before anything is sent, since a lost photo may be on the chart already. For such
  // a photo the message of the error is the question.
  const ask = () =>
    chooseAction(lost?.message ?? "This photo has not been added", [
      { text: "Add it", onPress: onSend },
      { text: "Discard", style: "destructive", onPress: onDiscard },
      { text: "Cancel", style: "cancel" },
    ]);
  return (
    <Press
      label={lost ? "Photo that may have been added" : "Photo that has not been added"}
      onPress={ask}
      style={styles.photo}
    >
      <Picture source={photo.uri} style={styles.tile} />
      <Txt kind="caption" weight="700" color="accent">
        {lost ? "Sent?" : "Not added"}
      </Txt>
    </Press>
  );
}

type AddTileProps = { busy: boolean; onPress: () => void };

/**
 * While busy, the same tile shows a spinner and another label, so the rail keeps its layout.
 */
function AddTile({ busy, onPress }: AddTileProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const ink = colorOf(theme, "accent");
  return (
    <Press label="Add a photo" busy={busy} onPress={onPress} style={[styles.tile, styles.add]}>
      {busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <IconSymbol name="camera.fill" size={22} color={ink} />
      )}
      <Txt kind="caption" weight="700" color="accent" align="center">
        {busy ? "Uploading…" : "Add photo"}
      </Txt>
    </Press>
  );
}

/**
 * The tile for adding combines tile and add in this order: add has to come last for its
 * transparent background to win over the muted one.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    photos: { gap: space.m },
    photo: { alignItems: "center", gap: space.xs },
    tile: { width: 84, height: 84, borderRadius: radius.m, backgroundColor: theme.surfaceMuted },
    add: {
      alignItems: "center",
      justifyContent: "center",
      gap: space.xs,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: colorOf(theme, "accent"),
      backgroundColor: "transparent",
    },
  });
