import type { Service } from "./service.ts";

/** Sends requests to the stand-in as an account or, without one, as a visitor. For its tests. */
export const createAsk =
  (service: Service) =>
  async <T>(path: string, username?: string, method = "GET", body?: object) => {
    const account = username && service.world.byName(username);
    const response = await service.app.request(path, {
      method,
      headers: account ? { authorization: `Bearer demo-${account.id}` } : {},
      body: body instanceof FormData ? body : JSON.stringify(body),
    });
    return { status: response.status, answer: (await response.json()) as T };
  };
