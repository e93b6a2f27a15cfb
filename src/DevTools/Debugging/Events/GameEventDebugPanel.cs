/*
 * Directs the score window to the game event manager. The uid comes from a delegate, so the window
 * acts on the event that the host has at the time. With a widget, each change is also made visible
 * there.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting.Widget;

namespace Tilewind.DevTools.Debugging.Events;

/// <summary>The score panel of a timed event.</summary>
/// <param name="widget">Shows the panel's changes; null on a side button.</param>
internal sealed class GameEventDebugPanel(IContext context, Func<string?> eventUid, UnifiedGameEventWidget? widget)
    : EventDebugPanel
{
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();

    protected override string? EventUid => eventUid();

    protected override void AddScore(string uid, int score)
    {
        _gameEventManager.IncrementScores(uid, score);
        // Adding plays the widget's animation with the added points, while setting and resetting
        // only refresh it.
        widget?.DebugAnimate(uid, score);
    }

    protected override void SetScore(string uid, int score)
    {
        _gameEventManager.DebugSetScore(uid, score);
        widget?.Refresh();
    }

    protected override void ResetEvent(string uid)
    {
        _gameEventManager.DebugReleaseEvent(uid);
        widget?.Refresh();
    }
}
