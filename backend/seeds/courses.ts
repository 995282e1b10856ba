import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

import { coursesOf } from '../areas/courses';
import type { Service } from '../core/service';

const COVER = resolve(__dirname, '../pictures/pots.webp');

export function seedCourses(service: Service): void {
  const path = 'course_covers/upishi.webp';
  service.files.put(path, readFileSync(COVER), 'image/webp');
  coursesOf(service).put({
    id: 'upishi',
    title: 'Upishi wa biashara ndogo',
    price: 35_000,
    creatorId: 'neema',
    coverImageUrl: service.files.address(path),
  });
}
