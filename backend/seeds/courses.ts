/*
 * Builds a course catalogue with its files: category icons, tutors' bios, videos, covers, reviews
 * and one learner's progress. The whole courses are written out by hand and the short ones are
 * generated from lists of titles; both end in the same `write`, which stores the cover and fills
 * in the defaults. Files go into the service's file store, read from disk or made in code, and
 * records refer to them by path or address. Patches, reviews and progress name courses by id, so
 * they come after the courses are written.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { categoriesOf } from '../shared/shops/shopRecords';
import type { Service } from '../core/service';
import {
  courseReviewsOf,
  coursesOf,
  learningOf,
  tutorsOf,
  type CourseRecord,
  type LessonRecord,
  type QuizRecord,
} from '../shared/courses/courseRecords';
import { accountsOf } from '../shared/people/accounts';
import { serviceBefore } from './past';

/**
 * The parent of this folder, which holds the videos and pictures that are read below.
 */
const FOLDER = resolve(__dirname, '..');
const DAY_MS = 24 * 3600_000;

const CATEGORIES: [id: string, name: string, icon: string][] = [
  ['course-business', 'Biashara', '💼'],
  ['course-food', 'Upishi na chakula', '🍲'],
  ['course-crafts', 'Ufundi wa mikono', '🧵'],
  ['course-digital', 'Simu na kompyuta', '📱'],
];

const BIOS = {
  neema:
    'Mpishi na mwalimu wa ujasiriamali, Mwenge. Nimefundisha zaidi ya akina mama 400 kuanzisha biashara.',
  baraka: 'Nauza vifaa vya umeme tangu 2012. Nafundisha jinsi ya kupata wateja kupitia simu.',
};

/**
 * The clip's name is also its file name, without the extension, and many lessons share the same
 * three clips. The seconds are copied into each lesson as its duration, so they have to match the
 * file.
 */
const welcome = { video: 'welcome', seconds: 6 };
const price = { video: 'price', seconds: 48 };
const customers = { video: 'customers', seconds: 24 };

type Clip = typeof welcome;

/**
 * Builds a lesson from the defaults, then the clip, then `more`, each overruling the one before.
 * Without a clip, spreading null adds nothing: the lesson keeps an empty video status and gets
 * neither duration nor path, as with `sikukuu`.
 */
function lesson(
  id: string,
  title: string,
  clip: Clip | null,
  more: Partial<LessonRecord> = {},
): LessonRecord {
  const video = clip && {
    videoStatus: 'READY',
    videoDurationSeconds: clip.seconds,
    videoPath: `course_videos/${clip.video}.webm`,
  };
  return { id, title, isDemo: false, videoStatus: '', resources: [], ...video, ...more };
}

/**
 * Option indexes count from 0: 20,000 for 10 plates is 2,000 each, which is option 1. With two
 * questions, one right answer is 50 percent and falls short of 60, so both must be right.
 */
const PRICE_QUIZ: QuizRecord = {
  passingPercent: 60,
  requiredForCompletion: true,
  questions: [
    {
      id: 'gharama',
      prompt: 'Gharama za sahani 10 ni TZS 20,000. Sahani moja inagharimu kiasi gani?',
      options: ['TZS 1,000', 'TZS 2,000', 'TZS 20,000'],
      correctOptionIndex: 1,
    },
    {
      id: 'faida',
      prompt: 'Faida ni nini?',
      options: ['Pesa yote ya mauzo', 'Mauzo baada ya kutoa gharama'],
      correctOptionIndex: 1,
    },
  ],
};

const PRICE_TABLE = {
  id: 'jedwali',
  fileName: 'Jedwali la bei.csv',
  contentType: 'text/csv; charset=utf-8',
  path: 'course_documents/jedwali-la-bei.csv',
};
/**
 * The last row is the sum of the others: 8,000 + 4,000 + 3,000 + 5,000 = 20,000. The text's length
 * is used as the file size, which holds as long as each character takes one byte; an accented
 * letter would make the file longer than stated.
 */
const PRICE_ROWS = 'Kitu,Gharama (TZS)\nMchele,8000\nMafuta,4000\nMkaa,3000\nUsafiri,5000\nJumla,20000\n';

/**
 * What a course has to state itself; `write` supplies defaults for the rest.
 */
type Seed = Partial<CourseRecord> & Pick<CourseRecord, 'id' | 'title' | 'price' | 'creatorId'>;

/** Two courses that can be learned to the end: one bought and begun by Amina, one that nobody has bought. */
const WHOLE: (Seed & { picture: string })[] = [
  {
    id: 'upishi',
    title: 'Upishi wa biashara ndogo',
    description:
      'Anza biashara ya chakula nyumbani kwako. Utajifunza kupanga bei, kupika kwa idadi na kutunza wateja.',
    price: 35_000,
    creatorId: 'neema',
    shopId: 'neema-nyumbani',
    categoryId: 'course-food',
    picture: 'pots',
    modules: [
      {
        id: 'kuanza',
        title: 'Kuanza',
        lessons: [
          lesson('karibu', 'Karibu', welcome, { isDemo: true }),
          lesson('bei', 'Bei inayoleta faida', price, {
            notes:
              'Andika gharama zote kwanza: chakula, mkaa, usafiri na muda wako.\n\nGawanya kwa idadi ya sahani, kisha ongeza faida ya asilimia 30.',
            resources: [{ ...PRICE_TABLE, size: PRICE_ROWS.length }],
            quiz: PRICE_QUIZ,
          }),
        ],
      },
      {
        id: 'wateja',
        title: 'Wateja',
        lessons: [
          lesson('mteja', 'Mteja anayerudi', customers, { notes: 'Msalimie kwa jina. Tunza ahadi ya muda.' }),
          lesson('sikukuu', 'Oda za sikukuu', null),
        ],
      },
    ],
  },
  {
    id: 'uza-kwa-simu',
    title: 'Uza kwa simu yako',
    description: 'Picha nzuri, maelezo mafupi na majibu ya haraka: pata wateja bila kuwa na duka.',
    price: 25_000,
    regularPrice: 32_000,
    creatorId: 'baraka',
    shopId: 'baraka-electronics',
    categoryId: 'course-business',
    picture: 'phone',
    modules: [
      {
        id: 'mwanzo',
        title: 'Mwanzo',
        lessons: [
          lesson('utangulizi', 'Utangulizi', welcome, { isDemo: true }),
          lesson('wateja', 'Wateja wa kwanza', customers, {
            notes: 'Jibu kila ujumbe ndani ya saa moja.',
            quiz: PRICE_QUIZ,
          }),
          lesson('bei', 'Panga bei', price, {
            notes: 'Jaza jedwali, kisha ongeza faida ya asilimia 30.',
            resources: [{ ...PRICE_TABLE, size: PRICE_ROWS.length }],
          }),
        ],
      },
    ],
  },
];

/** Shorter ones, so that lists have pages. The tutors take turns. */
const SHORT: [category: string, picture: string, titles: string[]][] = [
  [
    'course-business',
    'wall',
    ['Hesabu za duka', 'Mkopo wa biashara', 'Kusajili biashara', 'Kuweka akiba', 'Biashara ya jumla'],
  ],
  [
    'course-food',
    'thermos',
    ['Keki za sherehe', 'Juisi za matunda', 'Vitafunwa vya asubuhi', 'Usafi jikoni'],
  ],
  [
    'course-crafts',
    'kanga',
    ['Kushona sare', 'Vikapu vya ukili', 'Sabuni za nyumbani', 'Batiki', 'Mapambo ya harusi'],
  ],
  ['course-digital', 'speaker', ['Picha kwa simu', 'Kuchapa haraka', 'Excel ya mwanzo', 'Usalama wa simu']],
  ['', 'book', ['Kiingereza cha kazini', 'Kusoma ramani', 'Kujiandaa kwa usaili']],
];

/**
 * The score also serves as the age in days when these are stored.
 */
const REVIEWS: [course: string, reviewer: string, score: number, comment: string][] = [
  ['upishi', 'musa', 5, 'Nimejifunza kupanga bei. Sasa napata faida kila siku.'],
  ['upishi', 'daudi', 4, 'Masomo ni mafupi na yanaeleweka.'],
  ['upishi', 'zawadi', 5, ''],
];

export function seedCourses(service: Service): void {
  const { files } = service;
  // The sort order starts at 50 and follows the order of the list, so `course-business` is 50 and
  // `course-digital` 53. The icon is stored as a file before its address is put into the record.
  CATEGORIES.forEach(([id, name, icon], index) => {
    const path = `category_icons/${id}.svg`;
    files.put(path, Buffer.from(iconPicture(icon)), 'image/svg+xml');
    categoriesOf(service).put({
      id,
      name,
      icon,
      iconLightUrl: files.address(path),
      sortOrder: 50 + index,
      isActive: true,
      usageType: 'COURSES',
    });
  });
  for (const [id, bio] of Object.entries(BIOS)) tutorsOf(service).put({ id, bio });
  // Each clip is stored once, however many lessons point to it.
  for (const { video } of [welcome, price, customers]) {
    files.put(`course_videos/${video}.webm`, readFileSync(`${FOLDER}/videos/${video}.webm`), 'video/webm');
  }
  files.put(PRICE_TABLE.path, Buffer.from(PRICE_ROWS), PRICE_TABLE.contentType);

  // The index is the age in days, so earlier entries are newer courses.
  WHOLE.forEach(({ picture, ...course }, index) => write(service, course, picture, index));
  // The lists are flattened into one before numbering, so the index runs on across categories and
  // keeps prices, tutors and dates changing. Ages start at 3, which places every short course
  // behind the whole ones.
  SHORT.flatMap(([categoryId, picture, titles]) =>
    titles.map((title) => ({ categoryId, picture, title })),
  ).forEach(({ picture, ...course }, index) =>
    write(service, shortCourse(course, index), picture, 3 + index),
  );

  const requestedAt = service.clock.iso(-DAY_MS);
  // Both courses must exist by now. One has a scan without findings, the other a scan with a flag.
  coursesOf(service).patch('upishi', { aiScan: { requestedAt, flags: [] } });
  // This id is made from the title 'Mkopo wa biashara' by `shortCourse`, so a new title there
  // needs a new id here.
  coursesOf(service).patch('mkopo-wa-biashara', { aiScan: { requestedAt, flags: ['financial_promises'] } });

  for (const [courseId, reviewerId, score, comment] of REVIEWS) {
    const reviewerName = accountsOf(service.store).get(reviewerId)?.fullName ?? '';
    // One review for each person and course: a second entry for the same pair would replace the
    // first.
    const id = `${courseId}_${reviewerId}`;
    // A score of 5 is dated five days ago and a score of 4 four days ago.
    const createdAt = service.clock.iso(-score * DAY_MS);
    courseReviewsOf(service).put({ id, courseId, reviewerId, reviewerName, score, comment, createdAt });
  }
  // Amina is in the middle of the course. She has seen all 6 seconds of `karibu`, which is
  // complete, and 20 of the 48 seconds of `bei`, whose quiz she has not passed yet. The keys are
  // lesson ids of `upishi` and have to change along with them.
  learningOf(service).put({
    id: 'upishi_amina',
    courseId: 'upishi',
    learnerId: 'amina',
    firstAccessAt: service.clock.iso(-DAY_MS),
    currentLessonId: 'bei',
    positions: { karibu: 6, bei: 20 },
    completedLessonIds: ['karibu'],
    watchedLessonIds: [],
    quizResults: {},
    passedQuizLessonIds: [],
    courseCompleted: false,
  });
}

/**
 * Draws the emoji as text in the middle of a 64 by 64 box. Being a constant, it has its value only
 * once the module has loaded, which is before `seedCourses` is called.
 */
const iconPicture = (icon: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><text x="32" y="45" font-size="36" text-anchor="middle">${icon}</text></svg>`;

/**
 * Stores one course, and its cover if need be. `daysAgo` 0 means created one day ago, since a day
 * is added, so no course is dated at this very moment.
 */
function write(service: Service, course: Seed, picture: string, daysAgo: number): void {
  const path = `course_covers/${picture}.webp`;
  // Short courses of one category share a cover, so the picture is read from disk for the first of
  // them only.
  if (!service.files.get(path)) {
    service.files.put(path, readFileSync(`${FOLDER}/pictures/${picture}.webp`), 'image/webp');
  }
  // The course is spread last, so whatever it states, such as modules or a description, replaces
  // the default.
  coursesOf(service).put({
    description: '',
    categoryId: '',
    status: 'PUBLISHED',
    certificateEnabled: true,
    modules: [],
    coverImageUrl: service.files.address(path),
    createdAt: serviceBefore(service, (daysAgo + 1) * DAY_MS).clock.iso(),
    ...course,
  });
}

/**
 * Derives everything but title and category from the position. Index 1 costs 8,000 + 1 × 3,000 =
 * 11,000 and belongs to baraka; prices repeat after five courses and tutors after three. The id is
 * the title in lower case with hyphens, so titles have to differ, or the later course overwrites
 * the earlier.
 */
const shortCourse = (course: Pick<CourseRecord, 'title' | 'categoryId'>, index: number): Seed => ({
  ...course,
  id: course.title.toLowerCase().replaceAll(' ', '-'),
  description: `${course.title}: mambo ya msingi kwa lugha rahisi, hatua kwa hatua.`,
  price: 8_000 + (index % 5) * 3_000,
  creatorId: ['neema', 'baraka', 'emmanuel'][index % 3]!,
  modules: [
    {
      id: 'masomo',
      title: 'Masomo',
      lessons: [
        lesson('utangulizi', 'Utangulizi', welcome, { isDemo: true }),
        lesson('vitendo', 'Vitendo', customers),
      ],
    },
  ],
});
