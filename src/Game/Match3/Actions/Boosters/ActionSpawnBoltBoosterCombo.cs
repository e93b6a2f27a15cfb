/*
 * Starts the combine effect at the colour bomb and the bolt animation on the other booster's tile.
 * Both cells are held from the constructor on and released as soon as the two have started, so
 * _animDuration shapes the effect but does not hold up the board.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A colour bomb takes up another booster before it strikes.</summary>
public sealed class ActionSpawnBoltBoosterCombo : Match3ActionBase
{
    private readonly Coords _colorBombCoords;
    private readonly Coords _specialTileCoords;
    private readonly TileKinds _kind;
    private readonly float _animDuration;

    public ActionSpawnBoltBoosterCombo(Coords colorBombCoords, Coords specialTileCoords, TileKinds kind, float animDuration)
    {
        _colorBombCoords = colorBombCoords;
        _specialTileCoords = specialTileCoords;
        _kind = kind;
        _animDuration = animDuration;
        AffectedCoords.Add(colorBombCoords);
        AffectedCoords.Add(specialTileCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.FXRenderer.SpawnBoltBoosterCombine(proxy.Settings, _colorBombCoords, _kind, _animDuration);
        // The tile may have no view at this point; that is accepted without a logged error, and
        // the animation is skipped.
        proxy.TileController.GetTileViewByCoord(_specialTileCoords, allowLogError: false)?.TriggerBoltComboAnimation();
        ReleaseAllCoords();
    }
}
