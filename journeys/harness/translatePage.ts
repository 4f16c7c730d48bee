/**
 * For a page's `addInitScript`. It does to texts what a browser's translation does: elements take their places. Each
 * then ends in "ˣ".
 */
export function translatePage() {
  const isTranslatable = 'normalize-space() and not(parent::font or parent::script or parent::style)';
  const translate = () => {
    const texts = document.evaluate(
      `//body//text()[${isTranslatable}]`,
      document,
      null,
      XPathResult.ORDERED_NODE_SNAPSHOT_TYPE,
    );
    for (let index = 0; index < texts.snapshotLength; index++) {
      const text = texts.snapshotItem(index) as Text;
      const translated = document.createElement('font');
      translated.textContent = `${text.data}ˣ`;
      text.replaceWith(translated);
    }
  };
  addEventListener('load', () => {
    translate();
    const changes = { childList: true, characterData: true, subtree: true };
    new MutationObserver(translate).observe(document.body, changes);
  });
}
