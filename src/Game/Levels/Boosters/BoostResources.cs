using Tilewind.Core.Components;

namespace Tilewind.Levels.Boosters;

/// <summary>Holds the assets that a level's booster buttons show.</summary>
public sealed class BoostResources : QzvComponent
{
    [Authored]
    internal BoosterItemDict BoosterItems = [];
}
