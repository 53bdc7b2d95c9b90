/**
 * Validates form fields with functions that stop at the first broken rule; emptiness is tested
 * first, so that a blank field gets its own message.
 */
const EMAIL = /^[a-zA-Z0-9._%+-]+@[a-zA-Z0-9.-]+\.[a-zA-Z]{2,}$/;
/**
 * Allows a plus sign only at the front and demands at least one digit.
 */
const PHONE = /^\+?[\s()-]*\d[\d\s()-]*$/;

export const isEmail = (text: string) => EMAIL.test(text);
/**
 * Only digits count towards the six: '+374 91' has five and fails.
 */
const isPhone = (text: string) => PHONE.test(text) && text.replace(/\D/g, '').length >= 6;

/** Each check returns the translation key of its error message, or undefined for a valid value. */
export const checkLogin = (login: string) => {
  if (!login) return 'required_field';
  return isEmail(login) || isPhone(login) ? undefined : 'invalid_email_or_phone_format';
};

export const checkEmail = (email: string) => {
  if (!email) return 'required_field';
  return isEmail(email) ? undefined : 'wrong_email_format';
};

export const checkName = (name: string) => {
  if (!name) return 'required_field';
  return name.length < 4 ? 'minimum_4_characters' : undefined;
};

export const LONGEST_PASSWORD = 64;

/**
 * Without `maxLength` no password is too long. The message names 64, the value of
 * `LONGEST_PASSWORD`.
 */
export const checkPassword = (password: string, maxLength = Infinity) => {
  if (!password) return 'required_field';
  if (password.length < 6) return 'minimum_6_characters';
  return password.length > maxLength ? 'maximum_64_characters' : undefined;
};

export const checkConfirmation = (typed: string, password: string) => {
  if (!typed) return 'required_field';
  return typed === password ? undefined : 'passwords_must_match';
};
