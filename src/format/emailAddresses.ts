const EMAIL = /^[^\s@]+@(?:[\p{L}\d-]+\.)+[\p{L}\d-]{2,}$/u;

export const isEmail = (text: string): boolean => EMAIL.test(text.trim());
