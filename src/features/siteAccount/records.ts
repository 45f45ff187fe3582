/*
 * Builds the readers that clean the account's titles, avatars and rivals before components use
 * them. Small readers for one entry are nested in those for a whole record. Fields without a
 * reader here, such as an avatar's no and in_use, are checked where they are used.
 */
import type {
  PiugameAvatar,
  PiugameAvatarState,
  PiugameRival,
  PiugameRivalCandidate,
  PiugameRivalState,
  PiugameTitle,
  PiugameTitleState,
} from "@/api/records/siteAccount";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";

const readTitle = recordReader<PiugameTitle>({
  name: text,
  family: text,
  requirement: text,
  progress: recordOf<NonNullable<PiugameTitle["progress"]>>(recordReader({})),
});

export const readTitles = recordReader<PiugameTitleState>({
  titles: listOf(readTitle),
  active: text,
  synced_at: text,
});

const readAvatar = recordReader<PiugameAvatar>({ name: text, image_url: text });

export const readAvatars = recordReader<PiugameAvatarState>({
  avatars: listOf(readAvatar),
  active: text,
  synced_at: text,
});

/**
 * Serves both the player's rival and those who registered the player.
 */
const readPlayer = recordReader<PiugameRival>({ name: text, title: text, registered_at: text });

export const readRival = recordReader<PiugameRivalState>({
  rival: recordOf(readPlayer),
  registered_me: listOf(readPlayer),
  synced_at: text,
});

/**
 * A candidate is named by game_id, which RivalSearch copies to name for its card.
 */
export const readCandidate = recordReader<PiugameRivalCandidate>({ game_id: text, title: text });
