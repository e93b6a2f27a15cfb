/*
 * Adds a handle to a host view and lets it open and close a window for changing an event's score.
 * AttachTo creates the handle, and each press runs Toggle, which destroys the open window or
 * builds a new one. The window's buttons check the input and then call AddScore, SetScore or
 * ResetEvent, which subclasses direct to their own event manager.
 */
using System.Numerics;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Meta.Hud;

namespace Tilewind.DevTools.Debugging.Events;

/// <summary>A window that changes the score of an event or releases it. A handle on the event's button opens it.</summary>
internal abstract class EventDebugPanel
{
    /// <summary>The event that the host shows; null for none.</summary>
    protected abstract string? EventUid { get; }

    /// <summary>Adds the handle, unless the host has one.</summary>
    public void AttachTo(Component host)
    {
        const string handleText = "Score";
        if (host.Transform.Find(handleText) is not null)
            return;

        // Captured by Toggle, so every handle has its own window state.
        SceneObject? window = null;
        UiButton handle =
            DebugLayout.Handle(host.SceneObject, handleText, new Vector2(0.5f, 1), Vector2.Zero, Toggle, width: 110);
        handle.Rect.SizeDelta = handle.Rect.SizeDelta with { Y = 44 };

        void Toggle()
        {
            // "Hide panel" destroys the window without clearing this variable, so a null test
            // would not be enough.
            if (window.IsAlive())
                window.Destroy();
            else
                window = CreateWindow(host.SceneObject.GetInParents<GenericHudManager>()!._debugArea);
        }
    }

    protected abstract void AddScore(string eventUid, int score);

    protected abstract void SetScore(string eventUid, int score);

    protected abstract void ResetEvent(string eventUid);

    protected virtual void AddOwnRows(DebugRows rows)
    {
    }

    private SceneObject CreateWindow(SceneObject parent)
    {
        DebugRows rows = DebugRows.Window(parent, GetType().Name);
        rows.SceneObject.RaiseAboveScreen();
        // The heading is read once, while the buttons below read EventUid at each press.
        rows.Heading(EventUid ?? "No event");
        UiInputField scoreInputField = rows.Input("Points");
        DebugRows buttons = rows.Line();
        buttons.Button("Add score", () => ChangeScore(AddScore));
        buttons.Button("Set score", () => ChangeScore(SetScore));
        buttons.Button("Reset event", () =>
        {
            if (EventUid is { } uid)
                ResetEvent(uid);
        });
        AddOwnRows(rows);
        rows.Button("Hide panel", () => rows.SceneObject.Destroy());
        return rows.SceneObject;

        void ChangeScore(Action<string, int> change)
        {
            // Without an event, or with no number or one below 1 in the field, the press does
            // nothing.
            if (EventUid is { } uid && scoreInputField.Number is > 0 and int score)
                change(uid, score);
        }
    }
}
