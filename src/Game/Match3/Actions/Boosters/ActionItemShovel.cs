/*
 * Shows a shovel and delays its impact until the animation reaches the cell. InitialExecution
 * announces the booster and starts the effect, and Hit follows after ShovelTime with the haptic,
 * the sound and the release.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Digs a shovel into a cell.</summary>
public sealed class ActionItemShovel : Match3ActionBase
{
    private const float ShovelTime = 0.75f;

    private readonly Coords _targetCoords;

    public ActionItemShovel(Coords targetCoords)
    {
        _targetCoords = targetCoords;
        AffectedCoords.Add(targetCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        BoosterUsedEvent message = proxy.EventDispatcher.GetMessage<BoosterUsedEvent>();
        message.Set(BoosterItem.Shovel);
        proxy.EventDispatcher.TriggerEvent(message);

        proxy.FXRenderer.SpawnShovel(_targetCoords);
        AudioProxy.PlaySound("ShovelStart");
        // Keeps the action open until Hit clears the flag, 0.75 seconds later.
        WaitingForCompletion = true;
        proxy.Delay(ShovelTime, () => Hit(proxy));
    }

    private void Hit(PlaySimulationActionProxy proxy)
    {
        proxy.Vibrations.PlayHaptic(ImpactPreset.HeavyImpact, allowMultiple: false);
        AudioProxy.PlaySound("ShovelHit");
        // The cell stays reserved up to the impact, so that what happens to its tile does not show
        // before the shovel lands.
        ReleaseAllCoords();
        WaitingForCompletion = false;
    }
}
