/*
 * Checks that both page builders escape the signs that could end an attribute or open a tag.
 */
import { videoFilePage } from "./videoFilePage";
import { videoPage } from "./videoPage";

test("an address can't write anything into a page but itself", () => {
  const address = `https://a.example/?b&c="'><script>`;
  const written = "https://a.example/?b&amp;c=&quot;&#39;&gt;&lt;script&gt;";
  // The added & is escaped as well.
  expect(videoPage(address)).toContain(`src="${written}&amp;enablejsapi=1"`);
  expect(videoFilePage(address, address)).toContain(
    `<video src="${written}" poster="${written}" controls`,
  );
});
