using Tilewind.Core.Components;

namespace Tilewind.Levels.Boosters;

/// <summary>What the booster buttons of a level show.</summary>
public sealed class BoostResources : QzvComponent
{
    [Authored]
    internal BoosterItemDict BoosterItems = [];
}
