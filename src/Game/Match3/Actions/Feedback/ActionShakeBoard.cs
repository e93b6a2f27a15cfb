/*
 * Shakes the board with the given kind of settings. The given cells are held until the shake
 * starts and released in the same call, so the action waits for neither the shake's end nor blocks
 * other actions.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Feedback;

public sealed class ActionShakeBoard : Match3ActionBase
{
    private readonly ShakeSettingsType _shakeSettingsType;

    public ActionShakeBoard(List<Coords> emptyCellCoords, ShakeSettingsType shakeSettingsType)
    {
        _shakeSettingsType = shakeSettingsType;
        AffectedCoords.UnionWith(emptyCellCoords);
    }

    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.GridController.TweenShakeBoard(overrideDuration: -1, _shakeSettingsType);
        ReleaseAllCoords();
    }
}
