import { employeesOf } from '../areas/work';
import type { Service } from '../core/service';

export function seedWork(service: Service): void {
  employeesOf(service).put({ id: 'emmanuel', active: true });
}
