type Text = string | null;

/** What one customer and the venue have written to each other. */
export type InstagramThread = {
  id: string;
  username?: Text;
  display_name?: Text;
  unread_count?: number | null;
  last_message_at?: Text;
  last_message_preview?: Text;
  /** "outbound" if the venue wrote last. */
  last_message_direction?: Text;
};

export type InstagramThreadList = {
  threads?: InstagramThread[] | null;
  total_unread?: number | null;
};
