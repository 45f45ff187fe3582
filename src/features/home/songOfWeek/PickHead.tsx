/*
 * Presents a pick at the top of its page: jacket, title, artist, mode and level, then the caption
 * and the owner's row. The end of that row depends on who is looking, since the owner gets a
 * button to edit and everybody else the content menu. Editing runs in the composer sheet, whose
 * open state is kept beside the button.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import { isSameId } from "@/api/address";
import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { excerptOf } from "@/kit/moderation/reportTarget";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { ItemRow } from "@/ui/ItemRow";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { formatRelative } from "./conversations";
import { useOwnPick } from "./queries";
import { SongOfWeekComposer } from "./SongOfWeekComposer";

type PickHeadProps = { id: string; pick: SongOfWeekPick };

/** The picked chart, the words that go with it, and whose pick it is. */
export function PickHead({ id, pick }: PickHeadProps) {
  const { mode, level, caption, artist_snapshot: artist } = pick;
  return (
    <Card>
      <Row gap="l" align="flex-start">
        <ChartJacket jacketUrl={pick.jacket_url_snapshot} mode={mode} level={level} size="wide" />
        <Column fill gap="xs">
          <Txt kind="eyebrow" color="accent">
            SONG OF THE WEEK
          </Txt>
          <Txt kind="heading" role="heading" numberOfLines={2}>
            {displaySongTitle(pick.song_title_snapshot) || "Unknown song"}
          </Txt>
          {!!artist && (
            <Txt kind="small" color="textMuted" numberOfLines={1}>
              {artist}
            </Txt>
          )}
          <Row gap="xs" wrap>
            {!!mode && <Pill color="textMuted">{mode}</Pill>}
            {!!level && <Pill color="textMuted">{`Lv ${level}`}</Pill>}
          </Row>
        </Column>
      </Row>
      {!!caption && <Txt style={styles.caption}>“{caption}”</Txt>}
      <Owner id={id} pick={pick} />
    </Card>
  );
}

/**
 * Takes the same arguments as `formatRelative`, so `Age` can use either one. An age of "5m ago"
 * becomes "Posted 5m ago".
 */
const postedAge = (time: string | null | undefined, now: number) =>
  `Posted ${formatRelative(time, now)}`;

function Owner({ id, pick }: PickHeadProps) {
  const { user_id, username, avatar, created_at, caption } = pick;
  // Ids reach the menu as strings, and a missing owner as undefined, not as the text "null" or
  // "undefined" that a bare `String` would make.
  const menu = (
    <ContentMenuButton
      target={{
        type: "song_of_week_pick",
        id,
        ownerId: user_id ? String(user_id) : undefined,
        ownerUsername: username || undefined,
        excerpt: excerptOf(caption ?? ""),
        source: "song-of-week",
      }}
      accessibilityLabel="More options for this pick"
    />
  );
  // Without a `user_id` there is no profile to open, so the row gets no press handler.
  return (
    <ItemRow
      picture={
        <PlayerAvatar username={username} image={avatar} size={40} letterOf={username || "?"} />
      }
      title={authorName(username)}
      line={!!created_at && <Age of={created_at} by={postedAge} />}
      role="link"
      onPress={user_id ? () => openPath(links.profile({ id: String(user_id) })) : undefined}
      action={pick.is_owner ? <EditButton pick={pick} /> : menu}
    />
  );
}

/** Saving always writes this week's pick, so an older one can't be edited once there is a new one. */
function EditButton({ pick }: { pick: SongOfWeekPick }) {
  const { data: own } = useOwnPick();
  const [editing, setEditing] = useState(false);
  // If this week's pick has id 12 and the page shows 9, the button goes away. It stays while `own`
  // is null or not yet known. An open sheet is spared by `!editing`: `own` can change while the
  // player is writing, and returning null then would unmount the form with everything in it.
  if (own && !isSameId(own.id, pick.id) && !editing) return null;
  const close = () => setEditing(false);
  // The sheet looks up this week's pick itself and puts it first; `existingPick` is what it begins
  // with when there is none. Closing unmounts the form, so each opening starts afresh.
  return (
    <>
      <Button small variant="secondary" label="Edit pick" onPress={() => setEditing(true)} />
      <SongOfWeekComposer visible={editing} existingPick={pick} onClose={close} />
    </>
  );
}

const styles = StyleSheet.create({ caption: { fontStyle: "italic" } });
