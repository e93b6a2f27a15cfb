using Tilewind.Formats.Tables.Values;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>Players of a league compare their scores.</summary>
public abstract class CompetitionGameEvent : GameEventBase
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.Competition;

    /// <summary>The other players of the league; null until they have been fetched.</summary>
    public abstract IReadOnlyList<LeaderboardItem>? CachedOpponents { get; }

    public abstract bool IntroductionAlreadyShown { get; }

    /// <summary>Whether the player has scored enough to take part.</summary>
    public abstract bool IsReadyToQualify { get; }

    public abstract bool IsQualifiedToJoin { get; }

    public abstract bool IsQualificationRewardCollected { get; }

    public abstract bool IsUpdatingDataNow { get; }

    /// <summary>Whether the score is submitted to the league automatically.</summary>
    public abstract bool ShouldAutoSubmit { get; }

    /// <summary>What leaving a level costs.</summary>
    public abstract int ScoreThatWouldBeLost { get; }

    public override bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>Ends an event that the player has got out of time with.</summary>
    public abstract void TryCompleteRelativeEvent();

    /// <summary>Closes what only some kinds of competitions need closed.</summary>
    public abstract void TryProcessSpecialEvent();

    /// <summary>Sets aside what is at stake while a level is played.</summary>
    public abstract void CachePenalizablePart();

    public abstract void RestorePenalizablePart();

    /// <summary>Resets the score after a lost level. Returns true if that ended the run.</summary>
    public abstract bool TryResetScore();

    /// <summary>Sends the score to the league.</summary>
    public abstract void SubmitCurrentScore();

    /// <summary>Records that the player has seen the event's intro.</summary>
    public abstract void MarkIntroDone();
}
