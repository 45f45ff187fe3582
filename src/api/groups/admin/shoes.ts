/*
 * Manages the shoe catalogue: a list with search and paging, and requests that create, change or
 * delete one shoe. Creating and updating take a form that the caller has filled, and allow 30
 * seconds for it.
 */
import { type Id, path } from "../../address";
import type { ApiClient } from "../../client";
import type { AdminShoes } from "../../records/adminShoes";
import { queryString, type SearchQuery } from "./queryString";

export const shoesAdmin = (client: ApiClient) => ({
  // An empty `q` is left out of the address, so clearing the search box asks for the unfiltered
  // list.
  list: (query?: SearchQuery) =>
    client.request<AdminShoes>(`/api/piugame/shoes/catalog/admin${queryString(query)}`),
  create: (form: FormData) =>
    client.request("/api/piugame/shoes/catalog/admin", {
      method: "POST",
      body: form,
      timeoutMs: 30_000,
    }),
  update: (shoeId: Id, form: FormData) =>
    client.request(path`/api/piugame/shoes/catalog/admin/${shoeId}`, {
      method: "PUT",
      body: form,
      timeoutMs: 30_000,
    }),
  delete: (shoeId: Id) =>
    client.request(path`/api/piugame/shoes/catalog/admin/${shoeId}`, { method: "DELETE" }),
  /** Makes this colourway the picture of its model. */
  setDisplay: (shoeId: Id) =>
    client.request(path`/api/piugame/shoes/catalog/admin/${shoeId}/display`, { method: "POST" }),
});
