import type { Id } from "../address";
import type { Figure, Judgements } from "./plays";
import type { SessionShareEmbed } from "./social";

type Text = string | null;

/** A score to beat on a chart. */
export type ChallengeCardEmbed = {
  version?: number;
  kind?: Text;
  path?: Text;
  chartPath?: Text;
  title?: Text;
  subtitle?: Text;
  targetLabel?: Text;
  detailLabel?: Text;
  songTitle?: Text;
  mode?: Text;
  level?: number | null;
  targetScore?: number | null;
  targetGrade?: Text;
  statusLabel?: Text;
  buttonLabel?: Text;
};

export type ListShareEmbed = {
  sharedListId?: Id | null;
  listName?: Text;
  itemCount?: number | null;
  ownerUsername?: Text;
};

export type StoryPreviewItem = {
  songTitle?: Text;
  mode?: Text;
  level?: number | null;
  score?: number | null;
  grade?: Text;
  plate?: Text;
  jacketUrl?: Text;
};

/** A play, an item of the feed or a story. Each of the three fills it differently. */
export type LinkShareEmbed = Judgements &
  StoryPreviewItem & {
    version?: number;
    kind?: Text;
    path?: Text;
    chartPath?: Text;
    title?: Text;
    subtitle?: Text;
    playerName?: Text;
    playerAvatar?: Text;
    /** In the service's time format. */
    playedAt?: Text;
    statusLabel?: Text;
    previewImage?: Text;

    isStageBreak?: boolean;
    replayUrl?: Text;
    youtubeVideoId?: Text;
    replayVideoId?: Text;
    overTop100Rank?: Figure;
    oldScore?: number;
    oldGrade?: Text;
    /** Above 0 if the score beat an earlier one. */
    scoreDelta?: number;

    url?: Text;
    storyId?: Id | null;
    storyOwnerId?: Id | null;
    storyOwnerUsername?: Text;
    storyOwnerAvatar?: Text;
    storyType?: Text;
    storySourceKind?: Text;
    storyCaption?: Text;
    storyCreatedAt?: Text;
    storyMediaUrl?: Text;
    storyFallbackPath?: Text;
    storyFallbackUrl?: Text;
    buttonLabel?: Text;
    contextLabel?: Text;
    previewItems?: StoryPreviewItem[];
    totalItemCount?: number;
    extraItemCount?: number;
  };

/** Only the service writes it. */
export type NoteThreadEmbed = { noteKind?: Text; noteText?: Text; ownerUsername?: Text };

export type EmbedRecords = {
  share: SessionShareEmbed;
  challenge_card: ChallengeCardEmbed;
  list_share: ListShareEmbed;
  link_share: LinkShareEmbed;
  note_thread: NoteThreadEmbed;
};

type WrittenKind = "challenge_card" | "list_share" | "link_share";

/** The card of a new message: one record under the key of its kind. */
export type MessageEmbedPayload = {
  [Kind in WrittenKind]: Pick<EmbedRecords, Kind>;
}[WrittenKind];

/** A message as the service returns it, with or without a card. */
export type EmbedFields = { [Kind in keyof EmbedRecords]?: EmbedRecords[Kind] | null };
