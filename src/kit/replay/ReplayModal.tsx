/*
 * Shows a replay in an overlay: a head with title and buttons, then the video and the comments,
 * below or beside each other. `replaySizes` works out all measurements in one go from the window,
 * the safe area and the keyboard, and the parts only apply them. Sharing and comments depend on a
 * known play, the video on a link that `parseYouTubeUrl` understands, so each can be missing
 * without the others.
 */
import type { ComponentProps } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Id } from "@/api/address";
import { IconButton } from "@/ui/IconButton";
import { Overlay } from "@/ui/Overlay";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { ReplayComments } from "../comments/ReplayComments";
import { publicLink } from "../score/publicLink";
import { shareLink } from "../score/shareLink";
import { replaySizes } from "./replaySizes";
import { YouTubeEmbed } from "./YouTubeEmbed";
import { parseYouTubeUrl } from "./youTube";

type Replay = {
  url?: string | null;
  title?: string | null;
  /** Sharing and comments need a known play. */
  playId?: Id | null;
};

type ReplayModalProps = Replay & { visible: boolean; onClose: () => void };

/** The video of a play, with its comments. */
export function ReplayModal({ visible, onClose, url, ...replay }: ReplayModalProps) {
  // The sheet is a component of its own, so its hooks run only when there is a link to show.
  return (
    <Overlay visible={visible} onClose={onClose} dim={0.85} placement="centre" edgeToEdge>
      {url ? <ReplaySheet {...replay} url={url} onClose={onClose} /> : null}
    </Overlay>
  );
}

/**
 * An unknown play is the empty string from here on, whether `playId` was null, undefined or empty
 * already. Each check compares with "" instead of testing for truth, so an id of 0 would still
 * count as known.
 */
function ReplaySheet({ url, title, playId, onClose }: Replay & { onClose: () => void }) {
  const { theme } = useTheme();
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const id = playId ?? "";
  // The sizes must know whether comments follow, so this uses the same condition as the rendering
  // below.
  const sizes = replaySizes({ ...insets, width, height, keyboard, withComments: id !== "" });
  const name = title || "Replay clip";
  // Reached only through a button that needs an id, so the link always has one. With the title
  // "Finale" the text is "Watch this run: Finale"; without one it ends after "run".
  const share = () =>
    shareLink({
      title: name,
      text: title ? `Watch this run: ${title}` : "Watch this run",
      url: publicLink("play", id),
    });
  // The player's box spans the sheet and centres the measured video on black. `fitted` tells the
  // embed that its place is already measured, which lifts its own limit on height.
  return (
    <View style={[styles.sheet, { borderColor: theme.border }, sizes.sheet]}>
      <Row gap="l" style={styles.head}>
        <Txt
          kind="heading"
          weight="800"
          color="#fff"
          // Beside each other, video and comments leave no room for a second line of large letters.
          numberOfLines={sizes.beside ? 1 : 2}
          style={styles.title}
        >
          {name}
        </Txt>
        {id !== "" && (
          <HeadButton icon="square.and.arrow.up" label="Share this replay" onPress={share} />
        )}
        <HeadButton icon="xmark" label="Close" onPress={onClose} />
      </Row>
      <View style={sizes.beside && styles.beside}>
        {parseYouTubeUrl(url).videoId !== "" && (
          <View style={[styles.player, { height: sizes.video.height }]}>
            <View style={sizes.video}>
              <YouTubeEmbed url={url} autoplay fitted />
            </View>
          </View>
        )}
        {id !== "" && (
          <View style={[styles.comments, sizes.beside && styles.rest]}>
            <ReplayComments playId={id} maxHeight={sizes.comments} />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The two buttons of the head share this look. `hitSlop` widens the area that reacts to touch
 * without making them look larger.
 */
const HeadButton = (
  props: Pick<ComponentProps<typeof IconButton>, "icon" | "label" | "onPress">,
) => <IconButton {...props} size={14} box={26} hitSlop={8} color="#fff" style={styles.button} />;

/**
 * The background is dark in every theme, which is why title and icons are plain white. `minWidth:
 * 0` lets the comments shrink beside the video instead of pushing it aside.
 */
const styles = StyleSheet.create({
  sheet: {
    alignSelf: "center",
    overflow: "hidden",
    borderRadius: radius.m,
    borderWidth: StyleSheet.hairlineWidth,
    backgroundColor: "#07111f",
  },
  head: { paddingHorizontal: space.m, paddingVertical: space.s },
  title: { flex: 1 },
  button: { backgroundColor: "rgba(255,255,255,0.12)" },
  beside: { flexDirection: "row" },
  rest: { flex: 1, minWidth: 0 },
  comments: { paddingHorizontal: space.m, paddingBottom: space.m },
  player: { alignItems: "center", backgroundColor: "#000" },
});
