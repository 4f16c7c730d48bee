import type { Locator } from 'playwright-core';

/** The names or texts of elements from the top of the screen down: recycled rows are in any order in the page. */
export const readFromTop = (elements: Locator): Promise<string[]> =>
  elements.evaluateAll((all) =>
    all
      .map((element) => ({
        top: element.getBoundingClientRect().top,
        text: element.ariaLabel ?? element.textContent,
      }))
      .sort((one, other) => one.top - other.top)
      .map(({ text }) => text),
  );
