using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>One timed event that runs for the player.</summary>
public abstract class GameEventBase
{
    public abstract string Uid { get; }

    public abstract GameEventStatus Status { get; }

    /// <summary>The event's short name in the player's language.</summary>
    public abstract string ShortNameText { get; }

    public abstract GameEventGameplayType GameplayType { get; }

    /// <summary>Events whose ids differ only by digits share their pictures.</summary>
    public virtual string EventResourceId => Uid.RemoveDigits() ?? "";

    /// <summary>The event's name in the player's language.</summary>
    public virtual string NameText => ShortNameText;

    public virtual int CurrentScore => 0;

    /// <summary>What the last level has added.</summary>
    public virtual int LastAddedScoreDelta => 0;

    /// <summary>The part of the score that has not flown to its counter.</summary>
    public int LastAddedScoreToShow { get; protected set; }

    /// <summary>Whether the event shows in the carousel below the top bar.</summary>
    public virtual bool IsUsedInUnifiedWidget => false;

    /// <summary>Whether now lies within the event's time.</summary>
    public virtual bool ActiveTimeNow => Status == GameEventStatus.Active;

    public virtual bool ShouldNeverShowHudIcon => false;

    /// <summary>An event whose reward is collected stays in sight until its time is over.</summary>
    public bool ShouldShowHudIcon => !ShouldNeverShowHudIcon && Status switch
    {
        GameEventStatus.Active => true,
        GameEventStatus.Accomplished => true,
        GameEventStatus.AccomplishedZazevovozizViewed => true,
        GameEventStatus.Ended => true,
        GameEventStatus.AccomplishmentRewardCollected => ActiveTimeNow,
        _ => false,
    };

    public virtual bool ShowCurrencyOnLevelSuccessPlayNextButton => false;

    public void ClearLastAddedScoreToShow() => LastAddedScoreToShow = 0;

    public virtual bool IsWon() => false;

    public virtual TimeSpan GetTimeLeft(string? text = null) => TimeSpan.Zero;

    /// <summary>The points that are still missing.</summary>
    public virtual int GetGoalToNextMilestone() => 0;

    public virtual string GetScoreIconSpriteNameForCurrentMilestone() => "score_icon_outline";

    /// <summary>Asks the servers for what is no longer fresh.</summary>
    public virtual void UpdateRemoteDataIfNeeded()
    {
    }

    /// <summary>Whether the event may show on the screen.</summary>
    public virtual bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>Adds to the score that the player has in the event.</summary>
    public abstract void AddScore(int amount, bool append);

    /// <summary>Whether levels won in a row count more.</summary>
    public virtual bool IsMultiplierScoreStreakActive() => false;

    /// <param name="includeCurrentAttempt">False counts only attempts that are over.</param>
    public virtual int GetScoreMultiplier(bool includeCurrentAttempt) => 1;

    /// <summary>An attempt counts as failed from its first move on.</summary>
    public virtual void IncrementFailedAttempt()
    {
    }

    /// <summary>The attempt was won, or no move was left that the player could make.</summary>
    public virtual void DecrementFailedAttempt(bool isShuffleFailed)
    {
    }
}
