import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';

export type MessageOverlayButton = {
  text: string;
  style?: 'cancel' | 'destructive' | 'constructive' | 'success' | (string & {});
  onPress?: () => void;
  /** 0 keeps the box open after the press. */
  buttonCancel?: number;
};

/** Needs a title or a body. */
export type OverlayMessage = {
  title?: string;
  body?: ReactNode;
  /** Picks the picture; "error" has none. */
  type?: string;
  /** Without them the box has one close button. */
  buttons?: MessageOverlayButton[];
  /** Drawn in place of the picture. */
  customAlert?: ReactNode;
  /** False leaves only a cross in the corner. */
  showCloseButton?: boolean;
};

export type PickerValue = number | string;

export type OverlayPicker = {
  title?: string;
  /** Label to value. */
  options?: Record<string, PickerValue>;
  /** Drawn in place of `options` when given. */
  groupedOptions?: { title: string; data: { id: PickerValue; title: string }[] }[];
  selectedValue?: PickerValue | PickerValue[];
  /** A number keeps that many of the last chosen. */
  multiSelect?: boolean | number;
  allowDeselect?: boolean;
  /** Value to a colour ("#...") or the address of a picture. */
  icons?: Record<string, string> | '';
  selectFct?: (choice: any) => void;
};

export type OverlayRangeInput = {
  title?: string;
  value1: string;
  value2: string;
  units?: { data: Record<string, PickerValue>; value?: PickerValue };
  /** False: no unit chosen. */
  selectFct: (from: string, to: string, unit: PickerValue | false) => void;
};

export type OverlayTextInput = { title?: string; value: string; selectFct: (text: string) => void };

export type OverlayCalendar = { markedDates: { date: string; isPast: boolean }[] };

export type OverlayState = {
  /** The loading veil. */
  active: boolean;
  message: OverlayMessage | null;
  picker: OverlayPicker | null;
  rangeInput: OverlayRangeInput | null;
  textInput: OverlayTextInput | null;
  calendar: OverlayCalendar | null;
  /** A form's own time picker is open. */
  datePicker: true | null;
};

const initialState: OverlayState = {
  active: false,
  message: null,
  picker: null,
  rangeInput: null,
  textInput: null,
  calendar: null,
  datePicker: null,
};

export const showLoadingOverlay = createAction<boolean>('overlay/showLoadingOverlay');
export const openMessageOverlay = createAction<OverlayMessage>('overlay/openMessageOverlay');
export const openPickerOverlay = createAction<OverlayPicker>('overlay/openPickerOverlay');
export const openRangeInputOverlay = createAction<OverlayRangeInput>('overlay/openRangeInputOverlay');
export const openTextInputOverlay = createAction<{ textInput: OverlayTextInput }>('overlay/openTextInputOverlay');
export const openCalendarOverlay = createAction<OverlayCalendar>('overlay/openCalendarOverlay');
export const openDatePickerOverlay = createAction('overlay/openDatePickerOverlay');
export const closeOverlay = createAction('overlay/closeOverlay');

/** A plain reducer: a slice would freeze its payloads, and these hold views and callbacks. */
export default function overlayReducer(state = initialState, action: UnknownAction): OverlayState {
  if (showLoadingOverlay.match(action)) return { ...initialState, calendar: state.calendar, active: action.payload };
  if (openMessageOverlay.match(action)) return { ...state, active: false, message: action.payload };
  if (openPickerOverlay.match(action)) return { ...state, active: false, picker: action.payload };
  if (openRangeInputOverlay.match(action)) return { ...state, active: false, rangeInput: action.payload };
  if (openTextInputOverlay.match(action)) return { ...state, active: false, textInput: action.payload.textInput };
  if (openCalendarOverlay.match(action)) return { ...state, active: false, calendar: action.payload };
  if (openDatePickerOverlay.match(action)) return { ...state, active: false, datePicker: true };
  if (closeOverlay.match(action)) return initialState;
  return state;
}
