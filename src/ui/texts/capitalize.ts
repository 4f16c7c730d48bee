/** "practice" becomes "Practice". */
export const capitalize = (key: string): string => key.charAt(0).toUpperCase() + key.slice(1);

/** "most-recent" becomes "Most recent". */
export const capitalizeWords = (key: string): string => capitalize(key.replaceAll('-', ' '));
