/** Changes the data of all reads, except that of the session. */
export const changeReads = (change: (text: string) => unknown) =>
  beforeEach(() => {
    const { fetch } = globalThis;
    globalThis.fetch = async (input, init) => {
      const answer = await fetch(input, init);
      if (init?.method || String(input).endsWith("/auth/me")) return answer;
      return new Response(JSON.stringify(change(await answer.text())), answer);
    };
  });
