/*
 * Turns the comments from useMyReplayTalk into a scrolling list of cards. QueryView holds the
 * query together with its error text and empty state, and hands the loaded items to the list,
 * which draws a TalkCard for each. A card tells who commented on whose replay, how long ago and in
 * what words, and a press on it opens that replay with the id of its play.
 */
import { StyleSheet, View } from "react-native";
import type { ReplayTalkItem } from "@/api/records/social";
import { displaySongTitle } from "@/i18n/songTitles";
import { displayUsername } from "@/kit/people/systemAccount";
import { openReplay } from "@/kit/score/shownPlay";
import { Age } from "@/ui/Age";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { NewsList } from "@/ui/NewsList";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { talkTime } from "../item/ages";
import { useMyReplayTalk } from "./queries";

/**
 * Rows are keyed by comment_id, so several comments on the same play stay separate rows.
 */
export function ReplayTalkFeed() {
  return (
    <QueryView
      query={useMyReplayTalk()}
      errorText="Failed to load comments"
      empty={
        <EmptyState
          title="No one has commented on your replays yet"
          body="When someone talks about one of your runs, the conversation lands here."
        />
      }
      fill
    >
      {(items) => (
        <NewsList
          data={items}
          keyExtractor={({ comment_id }) => String(comment_id)}
          renderItem={({ item }) => (
            <QuietBoundary>
              <View style={styles.row}>
                <TalkCard item={item} />
              </View>
            </QuietBoundary>
          )}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
        />
      )}
    </QueryView>
  );
}

function TalkCard({ item }: { item: ReplayTalkItem }) {
  const { commenter_avatar, commenter_username, owner_username, content, created_at } = item;
  const { song_title, mode, level, play_id, replay_embed_url } = item;
  const song = displaySongTitle(song_title);
  const open = () => {
    // Mode and level may both be missing: "Single" and 17 give "Single 17", while a level of null
    // or 0 leaves just "Single".
    const chart = `${mode ?? ""}${level ? ` ${level}` : ""}`;
    openReplay({
      url: replay_embed_url ?? "",
      title: `${song} · ${chart} · ${owner_username}`,
      playId: play_id,
    });
  };
  // The small line shortens the chart to the first letter of the mode plus the level, so "Single"
  // and 17 become "S17". Null or empty content adds no text line.
  return (
    <Card small onPress={open}>
      <Row gap="s">
        <Avatar image={commenter_avatar} size={22} letterOf="" />
        <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.who}>
          <Strong>{displayUsername(commenter_username)}</Strong> on{" "}
          <Strong>{owner_username}</Strong>’s {`${mode?.[0] ?? ""}${level || ""}`}
        </Txt>
        <Age of={created_at} by={talkTime} />
      </Row>
      {!!content && <Txt>{content}</Txt>}
      <Txt kind="small" weight="600" color="accent" numberOfLines={1}>
        ▶ {song}
      </Txt>
    </Card>
  );
}

/**
 * Accepts null and undefined, so a missing name leaves a gap in the sentence.
 */
const Strong = ({ children }: { children: string | null | undefined }) => (
  <Txt kind="small" weight="700">
    {children}
  </Txt>
);

/**
 * The sentence takes the width left by the avatar and the age, so long names are cut off instead
 * of pushing the age out.
 */
const styles = StyleSheet.create({
  list: { padding: space.l },
  row: { paddingBottom: space.m },
  who: { flex: 1 },
});
