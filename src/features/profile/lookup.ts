const userId = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

const isUserId = (text: string) => userId.test(text);

/** Whom the address of a profile means: "@mina", "mina" or an id. */
export function readLookup(text: string): { name: string } | { id: string } {
  const value = text.trim();
  return isUserId(value) ? { id: value } : { name: value.replace(/^@+/, "") };
}
