import { choice, number } from '../../core/body';
import type { Service } from '../../core/service';
import type { StoredRecord } from '../../core/store';

/** How something that others decide ends, and when: as usual, or as a test control has said. */
export function outcomePlan<Outcome extends string>(
  id: string,
  outcomes: readonly Outcome[],
  usual: { outcome: Outcome; delayMs: number },
) {
  type Plan = StoredRecord & typeof usual;
  const plans = ({ store }: Service) => store.collection<Plan>('plans');
  return {
    next: (service: Service): typeof usual => plans(service).get(id) ?? usual,
    addControl: (service: Service) =>
      service.control('POST', `/${id}`, ({ body }) =>
        plans(service).put({
          id,
          outcome: choice(body, 'outcome', outcomes),
          delayMs: body.delayMs === undefined ? 0 : number(body, 'delayMs', { min: 0 }),
        }),
      ),
  };
}
