/*
 * Acts as the booster bar and as its single button at once, so a test can start and end a booster
 * without any real buttons. Press keeps the handler and raises OnBoostEnabled; Finish raises
 * OnBoostDisabled and lets the handler go. Press has to come before Finish and before the
 * booster's id or type is read. Apart from the counting of hints, the remaining methods do
 * nothing.
 */
using Engine.Scene;
using Engine.Ui;
using Tilewind.App.Contexts;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;

namespace Tilewind.Tests.Levels;

/// <summary>A bar with one booster, which a test presses.</summary>
internal sealed class FakeBoosterBar : IBoostButtonsController, IBoostHolder
{
    /// <summary>
    /// Starts with an empty listener, so Press can raise it without a null check even when nobody
    /// has subscribed.
    /// </summary>
    public event Action<BoostWrapper> OnBoostEnabled = static _ => { };

    public event Action<BoostWrapper> OnBoostDisabled = static _ => { };

    /// <summary>
    /// Empty accessors drop the subscriber, so a listener to this event is never called.
    /// </summary>
    event Action<IBoostHolder> IBoostHolder.OnPressed
    {
        add { }
        remove { }
    }

    event Action<IBoostHolder> IBoostHolder.OnReleased
    {
        add { }
        remove { }
    }

    event Action<Transform, string> IBoostHolder.OnSpeechBubbleShown
    {
        add { }
        remove { }
    }

    /// <summary>
    /// Readable only between Press and Finish; with no handler set, this and Id throw a
    /// NullReferenceException.
    /// </summary>
    public BoosterItem BoosterItem => Handler!.Type;

    public string Id => Handler!.Id;

    public UiImage? BoostBgImage => null;

    public UiImage? BoostBgHighlightImage => null;

    /// <summary>Aims the booster that is pressed.</summary>
    public BoostHandlerBase? Handler { get; private set; }

    /// <summary>How often a booster was suggested.</summary>
    public int Hints { get; private set; }

    public void Press(BoostHandlerBase handler)
    {
        // Set before the event goes out, so that a listener can already read Id and BoosterItem
        // from this holder.
        Handler = handler;
        OnBoostEnabled(new BoostWrapper(this, handler));
    }

    public void Finish()
    {
        // Raised while the handler is still set, because the wrapper needs it and listeners may
        // read it; clearing it first would pass on null.
        OnBoostDisabled(new BoostWrapper(this, Handler!));
        Handler = null;
    }

    /// <summary>
    /// Only this overload, which names a booster, adds to Hints; the one without a name leaves the
    /// count alone.
    /// </summary>
    public void Hint(string boosterName, float cycleTime, int cycles) => Hints++;

    public void StopHint()
    {
    }

    public void InitButtonsForLevel(ILevel level)
    {
    }

    public void Refresh(bool enableButton)
    {
    }

    public void LockInput(bool isLocked)
    {
    }

    public void HideCanvas(string boosterUid)
    {
    }

    public void ResetCanvas()
    {
    }

    public void Lock(bool isLocked)
    {
    }

    public void Hint(float cycleTime, int cycles)
    {
    }

    public void RefreshOnReopen(ILevel level, bool isTutorialLevel, string levelName)
    {
    }

    public void ToggleHighlight(bool isHighlighted)
    {
    }

    public void Init(
        IContext context,
        BoostHandlerBase handler,
        BoostResources boostResources,
        ILevel level,
        bool isTutorialLevel,
        bool isTutorialPassed,
        string levelName)
    {
    }

    public void Hide()
    {
    }

    public void Show()
    {
    }
}
