using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Boosters;

/// <summary>For boosters that are not aimed at the board: any touch uses them.</summary>
public sealed class NoneBoostHandler() : BoostHandlerBase(BoosterItem.None)
{
    protected override Task<bool> OnStart(Coords coords, InputState state) => Task.FromResult(true);

    protected override Task<bool> OnDown(Coords coords, InputState state) => Task.FromResult(true);

    protected override Task<bool> OnUp(Coords coords, InputState state) => Task.FromResult(true);
}
