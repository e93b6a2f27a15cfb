using Tilewind.Ui;

namespace Tilewind.Meta.Races;

/// <summary>A panel of an event in the window that starts a level.</summary>
public abstract class StartLevelEventPanel : ContextedUiBehaviour
{
    /// <summary>While set, news of the event changes nothing.</summary>
    public bool Suppressed { get; private set; }

    public void SuppressShowHide(bool suppress) => Suppressed = suppress;

    /// <param name="isRetry">The player has just lost the level.</param>
    /// <returns>Whether there was something to show.</returns>
    public abstract bool TryToShow(bool isRetry);

    public abstract void Hide();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hide();
    }
}
