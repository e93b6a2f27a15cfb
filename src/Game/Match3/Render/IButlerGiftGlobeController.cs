using System.Numerics;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render;

/// <summary>The globe over the board from which the butler's boosters come.</summary>
public interface IButlerGiftGlobeController
{
    /// <summary>Whether the globe still shows its boosters.</summary>
    bool IsActiveAndRunning { get; }

    void SetupBoosterData(List<AutoBoostInstance> butlerBoosters);

    void Play();

    /// <summary>Hides the picture of a booster after a time in seconds.</summary>
    void HideImage(string boosterName, float delay);

    /// <summary>
    /// Returns the path of a booster from the globe to a world position, or null if the globe does not hold it.
    /// </summary>
    FollowingTransform? GetBoosterPath(string boosterName, Vector2 endPosition);
}
