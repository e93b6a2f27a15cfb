using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Meta.ButlerGift;

/// <summary>An empty globe: boosters appear on the board without a flight.</summary>
public sealed class ButlerGiftGlobeController : QzvComponent, IButlerGiftGlobeController
{
    public bool IsActiveAndRunning => false;

    public void SetupBoosterData(List<AutoBoostInstance> butlerBoosters)
    {
        // It holds no pictures of them.
    }

    public void Play()
    {
        // Nothing moves, so the board goes on at once.
    }

    public void HideImage(string boosterName, float delay)
    {
        // There is no picture to hide.
    }

    public Transform? GetBoosterPath(string boosterName, Vector2 endPosition) => null;
}
