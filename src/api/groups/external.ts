/*
 * Lists, creates and revokes personal tokens through the given client. Listing and creating share
 * one address and differ in the method, while revoking is a POST to the token's own address.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import type { CreatedToken, ExternalApiTokens } from "../records/external";

/** Personal tokens with which other programs read the player's data. */
export const createExternalApi = (client: ApiClient) => ({
  listTokens: () => client.request<ExternalApiTokens>("/api/external/tokens"),
  createToken: (token: { name: string; scopes: string[] }) =>
    client.request<CreatedToken>("/api/external/tokens", { method: "POST", body: token }),
  revokeToken: (tokenId: Id) =>
    client.request(path`/api/external/tokens/${tokenId}/revoke`, { method: "POST" }),
});
