/*
 * Draws the top row of a story: the owner's avatar and name, the story's age, an optional menu
 * button and the close button. The caller decides what the menu and closing do.
 */
import { StyleSheet } from "react-native";
import type { StoryPerson } from "@/api/records/stories";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { displayUsername } from "@/kit/people/systemAccount";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { storyAge } from "./storyFacts";

type StoryHeaderProps = {
  owner: StoryPerson;
  /** When the story was posted. */
  postedAt?: string | null;
  /**
   * Spread onto the button as it is, so its names have to match the props of `IconButton`. Without
   * it there is no menu button.
   */
  menu?: { label: string; expanded?: boolean; onPress: () => void };
  onClose: () => void;
};

export function StoryHeader({ owner, postedAt, menu, onClose }: StoryHeaderProps) {
  // If this comes out empty, the second line is left out and the name stands alone.
  const age = storyAge(postedAt, useNow());
  return (
    <Row gap="s">
      <PlayerAvatar username={owner.username} image={owner.avatar} size={38} />
      <Column fill>
        <Txt kind="label" weight="800" color="#fff" numberOfLines={1} style={styles.shadow}>
          {displayUsername(owner.username) || "Story"}
        </Txt>
        {age !== "" && (
          <Txt kind="small" color="rgba(255,255,255,0.8)" style={styles.shadow}>
            {age}
          </Txt>
        )}
      </Column>
      {menu && <IconButton icon="ellipsis" color="#fff" {...menu} />}
      <IconButton icon="xmark" label="Close" color="#fff" onPress={onClose} />
    </Row>
  );
}

/**
 * The texts are white in every theme, so a dark shadow sets them off from a bright photo.
 */
const styles = StyleSheet.create({
  shadow: { textShadowColor: "rgba(0,0,0,0.6)", textShadowRadius: 6 },
});
