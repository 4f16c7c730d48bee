/** How a key is shown: "practice" as "Practice". */
export const capitalize = (key: string): string => key.charAt(0).toUpperCase() + key.slice(1);

/** The same for keys of several words: "most-recent" as "Most recent". */
export const capitalizeWords = (key: string): string => capitalize(key.replaceAll('-', ' '));
