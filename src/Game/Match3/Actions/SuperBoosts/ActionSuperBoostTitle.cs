/*
 * Locks the input and launches an overlay, holding the action open only until the overlay is
 * handed to the callback. The overlay then stays for 1.3 seconds after the action has stopped
 * waiting.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.SuperBoosts;

/// <summary>Announces the super boost over the whole board.</summary>
public sealed class ActionSuperBoostTitle : Match3ActionBase
{
    private const string OverlayName = "Prefabs/SuperBoostOverlay";
    private const float ShownSeconds = 1.3f;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Set before the launch: if the callback ran at once, a later assignment would undo its
        // false and leave the action waiting.
        WaitingForCompletion = true;
        proxy.GameController.LockInput(true);
        proxy.OverlayRenderer.LoadAndLaunchOverlay(OverlayName, overlay =>
        {
            AudioProxy.PlaySound("SuperBoost");
            WaitingForCompletion = false;
            Tweens.Delay(ShownSeconds, overlay.StopAndClear);
        });
    }
}
