using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Starting;

namespace Tilewind.DevTools.Tours;

/// <summary>The steps that the legs of the tour share.</summary>
internal static class TourSteps
{
    extension(Journey journey)
    {
        /// <summary>Taps each thing in turn, and waits a moment for what the last one brings.</summary>
        public void Follow(params string[] names)
        {
            Array.ForEach(names, name => journey.Tap(name));
            journey.Run(1);
        }

        /// <summary>Closes what pops up on the map, and then taps each thing in turn.</summary>
        public void FromMap(params string[] names)
        {
            journey.ClosePopups();
            journey.Follow(names);
        }

        public void GoBack()
        {
            journey.Press(Key.Escape);
            journey.Run(1);
        }

        /// <summary>Opens the start modal of the next level, ticks boosters there, and plays.</summary>
        public void EnterLevel(params string[] boosters)
        {
            journey.FromMap("LevelButton");
            foreach (string uid in boosters)
                journey.Tap($"StartLevelModal/{uid}");

            journey.Tap(journey.WaitFor<StartLevelViewPresenter>()._playButton);
            journey.WaitForBoard();
        }
    }
}
