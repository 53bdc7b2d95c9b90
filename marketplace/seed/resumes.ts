/*
 * Gives people a sample resume and a sample employer, both chosen by id and account type. The two
 * differ for businesses, which have an employer under their own name but no resume; other people
 * who are hiring share one company name. Form values are kept as strings, including numbers and
 * dates.
 */
import type { Person, Resume, Values } from '../common/state';

/**
 * Chosen by the remainder of the id, so a new entry or another order changes the jobs of existing
 * people.
 */
const jobs = [
  ['Designer', 'Дизайнер', 'Դիզայներ'],
  ['Accountant', 'Бухгалтер', 'Հաշվապահ'],
  ['Driver', 'Водитель', 'Վարորդ'],
] as const;

/** Ani, Narek and the businesses have no resume. */
export function createResume({ id, name, accountType }: Person): Resume | undefined {
  if (accountType === 2 || id === 1 || id === 4) return undefined;
  // Id 7 gives 1, the accountant. Both jobs in the resume get this title.
  const job_title = jobs[id % jobs.length];
  // The numbered keys hold lists of work, education and languages, in that order, and the ids
  // inside them are unique across the three. The first job has no `to`.
  return {
    person: {
      photo: `person/${id}`,
      name,
      location: '102',
      schedule: '1',
      salary: '450000',
      about: [
        'I like order, people and short meetings.',
        'Люблю порядок, людей и короткие совещания.',
        'Սիրում եմ կարգուկանոն, մարդկանց և կարճ հանդիպումներ։',
      ],
    },
    1: [
      { id: 12, values: { job_title, company_name: 'Ararat Studio', from: '1,3,2021' } },
      {
        id: 7,
        values: {
          job_title,
          company_name: 'Sevan Media',
          from: '1,9,2018',
          to: '1,2,2021',
          description: ['I began as a trainee.', 'Начинал стажёром.', 'Սկսել եմ որպես փորձնակ։'],
        },
      },
    ],
    2: [{ id: 3, values: { degree: '2', school_name: 'YSU', from: '1,9,2014', to: '1,6,2018' } }],
    3: [
      { id: 4, values: { language: '1', level: '5' } },
      { id: 5, values: { language: '3', level: '3' } },
    ],
  };
}

/** The company for which a person is hiring. Ani and Narek have none. */
export const createEmployer = ({ id, name, accountType }: Person): Values | undefined =>
  id === 1 || id === 4
    ? undefined
    : {
        photo: `logo/${id}`,
        name: accountType === 2 ? name : 'Masis Works',
        type: '1',
        location: '101',
        size: '2',
        description: [
          'We pay on time and teach newcomers.',
          'Платим вовремя и учим новичков.',
          'Վճարում ենք ժամանակին և սովորեցնում ենք նորեկներին։',
        ],
      };
