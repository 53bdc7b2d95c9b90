const EMAIL = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;
const PHONE = /^\+?[\s()-]*\d[\d\s()-]*$/;

export const isEmail = (text: string) => EMAIL.test(text);
const isPhone = (text: string) => PHONE.test(text) && text.replace(/\D/g, '').length >= 6;

/** Each gives the key of its message, or nothing when the text is right. */
export const checkLogin = (login: string) => {
  if (!login) return 'required_field';
  return isEmail(login) || isPhone(login) ? undefined : 'invalid_email_or_phone_format';
};

/** Blanks around a password don't count. */
export const checkPassword = (text: string, maxLength = Infinity) => {
  const { length } = text.trim();
  if (!length) return 'required_field';
  if (length < 6) return 'minimum_6_characters';
  return length > maxLength ? 'maximum_64_characters' : undefined;
};

export const checkEmail = (email: string) => {
  if (!email) return 'required_field';
  return isEmail(email) ? undefined : 'wrong_email_format';
};
