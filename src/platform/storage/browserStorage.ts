function makeMemory(): Storage {
  const values = new Map<string, string>();
  return {
    get length() {
      return values.size;
    },
    key: (index) => [...values.keys()][index] ?? null,
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => void values.set(key, value),
    removeItem: (key) => void values.delete(key),
    clear: () => values.clear(),
  };
}

/** A browser that may store nothing refuses its storage or has none. Values then last as long as the page. */
export function openStorage(name: 'localStorage' | 'sessionStorage'): Storage {
  try {
    return (window as Partial<Window>)[name] ?? makeMemory();
  } catch {
    return makeMemory();
  }
}
