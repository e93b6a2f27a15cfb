using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>A new player starts inside level 1; this is for one who comes to the map without having won it.</summary>
public sealed class PlayFirstLevelSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsOnMap;
}
