import type { Texts } from './call';
import { carBrands } from './seed/ads';

/** The attributes of the ad form that its other methods answer for. */
export const carIds = { make: 11, model: 12, year: 13, transmission: 14, body: 16, engine: 17, size: 18 };

/** What the ad form knows of cars: options by their ids, and which hang on others. */
export const bodyTypes: Texts[] = [
  ['Sedan', 'Седан', 'Սեդան'],
  ['Hatchback', 'Хэтчбек', 'Հետչբեք'],
  ['SUV', 'Внедорожник', 'Ամենագնաց'],
  ['Estate', 'Универсал', 'Ունիվերսալ'],
];
export const engineTypes: Texts[] = [
  ['Petrol', 'Бензин', 'Բենզին'],
  ['Diesel', 'Дизель', 'Դիզել'],
  ['Electric', 'Электро', 'Էլեկտրական'],
];
export const engineSizes = ['1.4 L', '1.6 L', '2.0 L', '2.5 L', '3.0 L'];
export const transmissions: Texts[] = [
  ['Automatic', 'Автомат', 'Ավտոմատ'],
  ['Manual', 'Механика', 'Մեխանիկական'],
];
export const driveTypes: Texts[] = [
  ['Front-wheel', 'Передний', 'Առջևի'],
  ['Rear-wheel', 'Задний', 'Հետևի'],
  ['All-wheel', 'Полный', 'Լիաքարշակ'],
];
export const years = Array.from({ length: 40 }, (_, i) => String(2026 - i));

/** By the engine's type; −1 says that there is nothing to choose. */
export const sizesOfEngine: Record<number, number[]> = { 1: [1, 2, 3, 4], 2: [3, 4, 5], 3: [-1] };

export const generations = ['I (2004 – 2011)', 'II (2012 – 2018)', 'III (2019 – 2026)'];

/** Enough makers of motorcycles to be searched among. */
export const motorcycleBrands = ['Alda', 'Brisk', 'Corvo', 'Delta', 'Enzo', 'Fjord', 'Gali', 'Hexa']
  .flatMap((name) => ['', ' Moto', ' Sport', ' Classic'].map((kind) => name + kind))
  .map((title, i) => ({ id: 500 + i, title, models: ['125', '3 Series', 'City', 'A-Class'] }))
  .map((brand) => ({ ...brand, models: brand.models.map((title, i) => ({ id: brand.id * 10 + i, title })) }));

export const findBrand = (id: number) => [...carBrands, ...motorcycleBrands].find((brand) => brand.id === id);
export const findModel = (id: number) => carBrands.flatMap(({ models }) => models).find((model) => model.id === id);

/** The ids of a brand's models by their names. */
export const modelsOf = (brandId: number) =>
  Object.fromEntries((findBrand(brandId)?.models ?? []).map(({ id, title }) => [title, id]));
