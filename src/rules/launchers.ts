import type { FeatureAvailability } from './featureSwitches';

type Place = 'dashboard' | 'profile' | null;

/** Where the ways into health and courses stand: in one of two places, or in neither while they are closed. */
export function launcherPlaces(availability: FeatureAvailability | null): { health: Place; courses: Place } {
  if (!availability) return { health: null, courses: null };
  const place = (enabled: boolean, visible: boolean, onDashboard: boolean): Place =>
    enabled && visible ? (onDashboard ? 'dashboard' : 'profile') : null;
  return {
    health: place(
      availability.zuzoRuzavEnabled,
      availability.zuzoRuzavVisible,
      availability.zuzoRuzavOnDashboard,
    ),
    courses: place(
      availability.onlineCourseMarketplaceEnabled,
      availability.onlineCourseMarketplaceVisible,
      availability.onlineCourseOnDashboard,
    ),
  };
}
