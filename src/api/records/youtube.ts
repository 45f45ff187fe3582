type Text = string | null;

/** The player's linked video channel. */
export type YoutubeStatus = {
  /** Whether the service can link channels at all. */
  configured?: boolean;
  linked?: boolean;
  channel_title?: Text;
  channel_thumbnail_url?: Text;
  updated_at?: Text;
  /** What last went wrong between the service and the channel. */
  last_error?: Text;
};

export type YoutubeConsent = { auth_url?: Text };

/** A stream of the linked channel that runs or is planned. */
export type YoutubeBroadcast = {
  id: string;
  title?: Text;
  stream_url?: Text;
  is_live_now?: boolean;
  /** Such as "ready". */
  life_cycle_status?: Text;
};
