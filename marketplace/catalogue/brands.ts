/** Made-up brands and models. */
export const carBrands = [
  { id: 1, title: 'Tavra', models: ['City', 'Terra', 'Vento'] },
  { id: 2, title: 'Norde', models: ['N3', 'N5', 'N7 Cross'] },
  { id: 3, title: 'Kairo', models: ['Swift 2', 'Prime', 'Haul'] },
  { id: 4, title: 'Belmar', models: ['Luna', 'Sol', 'Mare'] },
  { id: 5, title: 'Ostra', models: ['One', 'Duo', 'Trek'] },
].map((brand) => ({ ...brand, models: brand.models.map((title, i) => ({ id: brand.id * 10 + i + 1, title })) }));

/** Many, so that the app shows a search field for them. */
export const motorcycleBrands = ['Alda', 'Brisk', 'Corvo', 'Delta', 'Enzo', 'Fjord', 'Gali', 'Hexa']
  .flatMap((name) => ['', ' Moto', ' Sport', ' Classic'].map((kind) => name + kind))
  .map((title, i) => ({ id: 500 + i, title, models: ['125', '3 Series', 'City', 'A-Class'] }))
  .map((brand) => ({ ...brand, models: brand.models.map((title, i) => ({ id: brand.id * 10 + i, title })) }));

/** The generations of every model. */
export const generations = ['I (2004 – 2011)', 'II (2012 – 2018)', 'III (2019 – 2026)'];

const brands = [...carBrands, ...motorcycleBrands];
export const findBrand = (id: number) => brands.find((brand) => brand.id === id);
export const findModel = (id: number) => brands.flatMap(({ models }) => models).find((model) => model.id === id);

/** The ids of a brand's models by their names. */
export const modelsOf = (brandId: number) =>
  Object.fromEntries((findBrand(brandId)?.models ?? []).map(({ id, title }) => [title, id]));

/** Brand, model and generation of each car that a part fits; they come as "2:22:222,3:31:311". */
export const readCars = (cars: unknown) =>
  String(cars ?? '')
    .split(',')
    .filter(Boolean)
    .map((car) => {
      const [brand, model, generation] = car.split(':').map(Number);
      return [findBrand(brand)?.title ?? '', findModel(model)?.title ?? '', generations[(generation % 10) - 1] ?? ''];
    });
