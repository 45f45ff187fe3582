import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

type Synced = {
  /** When the service last read the score site. */
  synced_at?: Text;
};

export type PiugameTitle = {
  no?: Id | null;
  name?: Text;
  /** A code, such as "S" or "CO-OP". */
  family?: Text;
  owned?: boolean;
  in_use?: boolean;
  /** What unlocks it. */
  requirement?: Text;
  progress?: { current?: Figure; target?: Figure; ratio?: Figure } | null;
};

export type PiugameTitleState = Synced & {
  titles?: readonly PiugameTitle[];
  /** The name of the title in use. */
  active?: Text;
  owned_count?: Figure;
  total?: Figure;
};

export type PiugameAvatar = {
  no?: Id | null;
  name?: Text;
  image_url?: Text;
  in_use?: boolean;
};

export type PiugameAvatarState = Synced & {
  avatars?: readonly PiugameAvatar[];
  /** The name of the avatar in use. */
  active?: Text;
  total?: Figure;
};

type SitePlayer = {
  no?: Id | null;
  title?: Text;
  /** Tells players of the same name apart. */
  game_id_code?: Id | null;
  pumbility?: Figure;
};

export type PiugameRival = SitePlayer & {
  name?: Text;
  /** In the score site's own wording. */
  registered_at?: Text;
};

/** A player found by their game id. */
export type PiugameRivalCandidate = SitePlayer & { game_id?: Text };

export type PiugameRivalState = Synced & {
  /** Null if the account doesn't have the feature. */
  enabled?: boolean | null;
  rival?: PiugameRival | null;
  /** The players whose rival is this one. */
  registered_me?: readonly PiugameRival[];
};

export type RivalSearch = { rows?: readonly PiugameRivalCandidate[] };
