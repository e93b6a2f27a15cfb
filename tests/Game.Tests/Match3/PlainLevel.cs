using FBConfig;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Game.Tests.Match3;

/// <summary>A level that is nothing but its board and four colours.</summary>
internal sealed class PlainLevel : ILevel
{
    public ProgressionLevelConfig Config => default;

    public int TurnsLimit { get; set; }

    public List<TileKinds> UsedKinds { get; set; } = [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red];

    public GoalState Goals { get; set; } = new();

    public Grid? Grid { get; set; }
}
