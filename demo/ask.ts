import type { Service } from "./service.ts";

/** Asks the stand-in as that account would, or as a visitor. For the tests of its answers. */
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
