/*
 * Shows a video requirement with its text, or a plain notice when there is no link.
 */
import type { EventRequirement } from "@/api/records/events";
import { Button } from "@/ui/Button";
import { Txt } from "@/ui/Txt";
import { RequirementVideo } from "../RequirementVideo";

type VideoStepProps = { video: EventRequirement; onContinue: () => void };

/**
 * Continue doesn't depend on the video being played, so a missing link can't hold the guest up.
 */
export const VideoStep = ({ video, onContinue }: VideoStepProps) => (
  <>
    {!!video.body && <Txt>{video.body}</Txt>}
    {video.video_url ? (
      <RequirementVideo requirement={video} />
    ) : (
      <Txt color="textMuted">Video unavailable.</Txt>
    )}
    <Button label="Continue" onPress={onContinue} />
  </>
);
