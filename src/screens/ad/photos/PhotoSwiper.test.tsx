/*
 * Renders a swiper in a browser-like document and follows which images it contains before a
 * scroll, after it and after a change of ad.
 */
import { ThemeProvider } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { LightTheme } from '@/ui/theme/theme';
import { PhotoSwiper } from './PhotoSwiper';

const swiper = (id: number, photos: string[]) => (
  <ThemeProvider value={LightTheme}>
    <PhotoSwiper id={id} photos={photos} width={100} height={80} borderRadius={8} />
  </ThemeProvider>
);
/**
 * Compares paths only, as `src` returns the full address.
 */
const pictures = () => Array.from(document.querySelectorAll('img'), ({ src }) => new URL(src).pathname);

test('only one photo loads until somebody swipes; a card reused for another ad starts at its first photo', () => {
  const { rerender } = render(swiper(1, ['/a1', '/a2', '/a3', '/a4']));
  expect(pictures()).toEqual(['/a1']);

  const strip = screen.getByText('1/4').parentElement?.previousElementSibling as HTMLElement;
  const scrollTo = jest.fn();
  // Replaces both scrolling methods to record the jump back to the start.
  Object.assign(strip, { scroll: scrollTo, scrollTo });
  // Pages are 100 wide, so 200 is the third photo; its neighbours are drawn, while `/a1`, two
  // pages away, is not.
  strip.scrollLeft = 200;
  fireEvent.scroll(strip);
  expect(screen.getByText('3/4')).toBeTruthy();
  expect(pictures()).toEqual(['/a2', '/a3', '/a4']);

  // The new id alone discards the old page, and the offset of 200 forces a jump to 0.
  rerender(swiper(2, ['/b1', '/b2']));
  expect(screen.getByText('1/2')).toBeTruthy();
  expect(pictures()).toEqual(['/b1']);
  expect(scrollTo).toHaveBeenCalled();
});
