/*
 * Tests `secureStore` on a mocked phone store whose services can each refuse to read or write. The
 * tests break one service or both and check that the newest text wins, that a removed one stays
 * away, and that a failed change leaves the old text.
 */
import { secureStore } from "./secureStore";

type Options = { keychainService?: string };

/** The phone's own store: each service has its key, which only reads and writes need. */
const mockPhone = { kept: new Map<string, string>(), unreadable: "", unwritable: "", full: false };

jest.mock("expo-secure-store", () => {
  const place = (name: string, { keychainService = "first" }: Options = {}) =>
    `${keychainService} ${name}`;
  // "first second" breaks both services, as `includes` looks for the name within the text.
  const refuse = (place: string, services: string) => {
    if (services.includes(place.split(" ")[0] as string)) throw new Error("This key is broken");
  };
  return {
    async getItemAsync(name: string, options?: Options) {
      const text = mockPhone.kept.get(place(name, options));
      // A missing text needs no key: it gives null even where the key is broken.
      if (text !== undefined) refuse(place(name, options), mockPhone.unreadable);
      return text ?? null;
    },
    async setItemAsync(name: string, text: string, options?: Options) {
      refuse(place(name, options), mockPhone.unwritable);
      mockPhone.kept.set(place(name, options), text);
    },
    // Deleting works with a broken key too, and fails only when the phone is full.
    async deleteItemAsync(name: string, options?: Options) {
      if (mockPhone.full) throw new Error("No space left");
      mockPhone.kept.delete(place(name, options));
    },
  };
});

beforeEach(() => {
  mockPhone.kept.clear();
  Object.assign(mockPhone, { unreadable: "", unwritable: "", full: false });
});

test("a broken key keeps nobody from signing in, and brings nobody back once it works", async () => {
  await secureStore.set("token", "mina");
  mockPhone.unwritable = "first";
  await secureStore.set("token", "juno");
  expect(await secureStore.get("token")).toBe("juno");
  await secureStore.remove("token");
  // Nor may "mina" return, who was stored before the first service broke.
  expect(await secureStore.get("token")).toBeNull();

  mockPhone.unwritable = "";
  await secureStore.set("token", "mina");
  mockPhone.unwritable = mockPhone.unreadable = "first";
  // A text that is there but can't be read is an error, not null, which would look like nobody
  // being signed in.
  await expect(secureStore.get("token")).rejects.toThrow("This key is broken");
  await secureStore.set("token", "juno");
  expect(await secureStore.get("token")).toBe("juno");

  mockPhone.unwritable = mockPhone.unreadable = "";
  // With the first service readable again, its old "mina" must not win over "juno".
  expect(await secureStore.get("token")).toBe("juno");
  await secureStore.set("token", "bellhop");
  // Looks into all services at once: no older text may be left in either.
  expect([...mockPhone.kept.values()]).toEqual(["bellhop"]);
});

test("what fails as a whole leaves who is signed in", async () => {
  // Puts "mina" outside the first service, so the failures below meet a text that was stored the
  // other way.
  mockPhone.unwritable = "first";
  await secureStore.set("token", "mina");
  mockPhone.unwritable = "first second";
  await expect(secureStore.set("token", "juno")).rejects.toThrow("This key is broken");
  mockPhone.full = true;
  await expect(secureStore.remove("token")).rejects.toThrow("No space left");
  expect(await secureStore.get("token")).toBe("mina");
  // The phone's store keeps a text until the app ends, even if there is no room for it.
  mockPhone.unwritable = "";
  await secureStore.set("token", "juno");
  expect(await secureStore.get("token")).toBe("juno");
});
