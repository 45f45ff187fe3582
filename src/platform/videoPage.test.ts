import { videoPage } from "./videoPage";

test("an address can't write anything into the page but itself", () => {
  expect(videoPage(`https://a.example/?b&c="'><script>`)).toContain(
    'src="https://a.example/?b&amp;c=&quot;&#39;&gt;&lt;script&gt;&amp;enablejsapi=1"',
  );
});
