using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Tests.Match3;

/// <summary>A level that is nothing but its board and four colours.</summary>
internal sealed class PlainLevel : Level
{
    public PlainLevel() => UsedKinds = [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red];
}
