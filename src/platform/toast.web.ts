/** As Android draws it. Hidden from screen readers, which the page tells most of it. */
export function toast(text: string) {
  const box = document.createElement("div");
  box.textContent = text;
  box.ariaHidden = "true";
  box.style.cssText =
    "position:fixed;z-index:9999;bottom:72px;left:50%;transform:translateX(-50%);width:max-content;max-width:80%;padding:12px 18px;border-radius:22px;background:#303030;color:#fff;font:14px system-ui;pointer-events:none";
  document.body.append(box);
  setTimeout(() => box.remove(), 3_500);
}
