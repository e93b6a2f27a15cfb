using Tilewind.Ui;

namespace Tilewind.Meta.Races;

/// <summary>An event's panel in the start modal.</summary>
public abstract class StartLevelEventPanel : ContextedUiBehaviour
{
    /// <summary>While true, updates of the event are ignored.</summary>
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
