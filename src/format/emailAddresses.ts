export const REGEX_EMAIL = /^[^\s@]+@(?:[\p{L}\d-]+\.)+[\p{L}\d-]{2,}$/u;

export const isEmail = (text: string): boolean => REGEX_EMAIL.test(text.trim());
