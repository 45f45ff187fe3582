import type { Id } from "../address";

type Text = string | null;

/** A token with which another program reads the player's data. */
export type ExternalApiToken = {
  id: Id;
  name?: Text;
  scopes?: readonly string[];
  created_at?: Text;
  last_used_at?: Text;
  /** Missing while the token is active. */
  revoked_at?: Text;
};

export type ExternalApiTokens = { tokens?: readonly ExternalApiToken[] };

/** The only answer with a token's full text: the service keeps just a hash. */
export type CreatedToken = Partial<ExternalApiToken> & { token?: Text };
