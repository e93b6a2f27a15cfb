/*
 * Starts the triple line breaker effect and holds its cell for as long as the effect itself asks
 * through its PauseSimulationSettingComponent. WaitingForCompletion is set only when there is such
 * a pause.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A bomb and a line breaker gather before they clear three rows and columns.</summary>
public sealed class ActionTripleCross : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly TileSpeciality _lineBreakerSpeciality;

    public ActionTripleCross(Coords coords, TileSpeciality lineBreakerSpeciality)
    {
        _coords = coords;
        _lineBreakerSpeciality = lineBreakerSpeciality;
        AffectedCoords.Add(coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        AudioProxy.PlaySound("TripleCrossBreaker");
        SceneObject? effect = proxy.FXRenderer.SpawnTripleLineBreaker(_coords, proxy.Settings, _lineBreakerSpeciality);
        // The pattern fails when there is no effect, no pause component, or a duration of 0 or
        // less. In each case the cell is released at once and nothing is waited for.
        if (effect?.Get<PauseSimulationSettingComponent>() is not { PauseDuration: > 0 } pause)
        {
            ReleaseAllCoords();
            return;
        }

        WaitingForCompletion = true;
        Tweens.Delay(pause.PauseDuration, () =>
        {
            ReleaseAllCoords();
            WaitingForCompletion = false;
        });
    }
}
