/** Finds an address in a text; group 1 is the whole address, group 2 its "http(s)://(www.)", if it has one. */
export const REGEX_URL =
  /((https?:\/\/(?:www\.)?)?[\w#%+.:=@~-]{1,256}\.[\d()A-Za-z]{2,4}(?:\/[\w#%&()+./:=?@~-]*)?)/;

/** Finds a short address in a text, or takes the whole text as one, whatever its letters and length. */
export const REGEX_EMAIL = /[a-z0-9]+@[a-z]+.[a-z]{2,3}|^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/;

export const REGEX_NUMBER = /^\d+$/;

export const isEmail = (text: string): boolean => REGEX_EMAIL.test(text.trim());
