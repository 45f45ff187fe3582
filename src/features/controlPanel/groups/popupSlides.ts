export type Slide = { title: string; content: string };

/** What is sent: no slide without any text. */
export const popupSlides = (slides: readonly Slide[]) =>
  slides
    .map(({ title, content }) => ({ title: title.trim(), content: content.trim() }))
    .filter(({ title, content }) => title || content);
