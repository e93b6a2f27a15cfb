using Engine.Motion;

namespace Tilewind.Meta.Races.Standings;

/// <summary>Shows how far one racer has come.</summary>
public interface IRacePlayerProgressRenderer
{
    bool IsShown { set; }

    /// <summary>Shows what the racers collect; null if the renderer has no such picture.</summary>
    UiImage? Image { get; }

    /// <summary>Shows the score that the player saw last, without animation.</summary>
    void Refresh(PlayerRowViewData row, int placeIndex, int scoreGoal, bool displayScores);

    /// <param name="onDone">Runs when the bar has arrived, unless <see cref="Hide"/> comes first.</param>
    /// <returns>The tween that counts the score.</returns>
    Tween StartTransitionToActualState(PlayerRowViewData row, int placeIndex, int scoreGoal, Action onDone);

    /// <summary>Stops the animation where it is.</summary>
    void Hide();
}
