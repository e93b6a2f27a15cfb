using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races;

/// <summary>An event's panel in the start modal: the standings, the result, or a note that the game is offline.</summary>
public abstract class StartLevelEventPanel : ContextedUiBehaviour
{
    [Authored]
    internal SceneObject _root = null!;

    // At most one of these shows.
    [Authored]
    internal SceneObject _leaderboardStateHolder = null!;

    [Authored]
    internal SceneObject _claimStateHolder = null!;

    [Authored]
    internal SceneObject _noClaimStateHolder = null!;

    [Authored]
    internal SceneObject _noConnectionStateHolder = null!;

    [Authored]
    internal UiButton _showEventButton = null!;

    [Authored]
    internal UiButton _claimButton = null!;

    [Authored]
    internal UiButton _checkResultsButton = null!;

    [Authored]
    internal Transform _leaderboardRoot = null!;

    [Authored]
    internal SceneObject _playerTemplate = null!;

    [Authored]
    internal ClockCountdownText _clockText = null!;

    // The event's pictures in the states that have one.
    [Authored]
    internal EventPictureRenderer _chestImage = null!;

    [Authored]
    internal EventPictureRenderer _eventPictureRendererNoClaim = null!;

    [Authored]
    internal EventPictureRenderer _eventPictureRendererNoConnection = null!;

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
