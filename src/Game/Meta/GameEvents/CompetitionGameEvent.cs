using Tilewind.Formats.Tables.Values;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>Players of a league compare their scores.</summary>
public abstract class CompetitionGameEvent : GameEventBase
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.Competition;

    /// <summary>The others of the league, null until they have come from the servers.</summary>
    public abstract IReadOnlyList<LeaderboardItem>? CachedOpponents { get; }

    public abstract bool IntroductionAlreadyShown { get; }

    /// <summary>Enough is reached to take part.</summary>
    public abstract bool IsReadyToQualify { get; }

    public abstract bool IsQualifiedToJoin { get; }

    public abstract bool IsQualificationRewardCollected { get; }

    public abstract bool IsUpdatingDataNow { get; }

    /// <summary>The score reaches the league without the player's doing.</summary>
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

    /// <summary>True when a lost level has ended the run.</summary>
    public abstract bool TryResetScore();

    /// <summary>Sends the score to the league.</summary>
    public abstract void SubmitCurrentScore();

    /// <summary>From now on the player knows the event.</summary>
    public abstract void MarkIntroDone();
}
