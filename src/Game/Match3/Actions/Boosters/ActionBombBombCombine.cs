/*
 * Hides two swapped bombs and plays their merging effect in their place. The cells are released at
 * once, while WaitingForCompletion keeps the action itself open until BombBombActivationTime has
 * passed.
 */
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Merges two swapped bombs before they explode.</summary>
public sealed class ActionBombBombCombine : Match3ActionBase
{
    private const int PulseCount = 10;

    private readonly Coords _targetCoord;
    private readonly Coords _fromCoord;

    public ActionBombBombCombine(Coords targetCoord, Coords fromCoord)
    {
        _targetCoord = targetCoord;
        _fromCoord = fromCoord;
        AffectedCoords.Add(targetCoord);
        AffectedCoords.Add(fromCoord);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        WaitingForCompletion = true;
        float duration = proxy.Settings.BombBombActivationTime;
        // A cell without a view is skipped, and the effect still plays, since it needs only the
        // coordinates.
        proxy.TileController.GetTileViewByCoord(_fromCoord)?.Hide();
        proxy.TileController.GetTileViewByCoord(_targetCoord)?.Hide();

        proxy.Vibrations.PlayHapticSequence(ImpactPreset.MediumImpact, PulseCount, duration);
        proxy.FXRenderer.SpawnBombBombCombine(_fromCoord, _targetCoord, duration);
        // Later actions may use the cells during the merge, so the end of the effect is signalled
        // by the flag below and not by the release.
        ReleaseAllCoords();
        Tweens.Delay(duration, () => WaitingForCompletion = false);
    }
}
