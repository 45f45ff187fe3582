/*
 * Plays the video of an event requirement, in the YouTube embed or in the venue's own player,
 * depending on its address.
 */
import { useWindowDimensions } from "react-native";
import type { EventRequirement } from "@/api/records/events";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { DojoVideoPlayer } from "@/kit/venue/DojoVideoPlayer";
import { readWebAddress } from "@/lib/webAddress";
import { isYouTubeUrl } from "./page/event";

/** Hosts give a link to the video service or the address of a file. */
export function RequirementVideo({ requirement }: { requirement: EventRequirement }) {
  const { video_url, poster_url } = requirement;
  // Caps the player at 60% of the window's height, 480 of 800 for instance, and follows the window
  // when it is turned or resized.
  const { height } = useWindowDimensions();
  return isYouTubeUrl(video_url) ? (
    <YouTubeEmbed url={video_url} />
  ) : (
    <DojoVideoPlayer
      uri={readWebAddress(video_url) || (video_url ?? "")}
      poster={poster_url ?? ""}
      aspectRatio={16 / 9}
      maxHeight={0.6 * height}
    />
  );
}
