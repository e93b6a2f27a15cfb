using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Races;

/// <summary>A team collects scores together.</summary>
public abstract class TeamEvent
{
    public abstract string Uid { get; }

    public abstract bool Joined { get; }

    public abstract bool IsLaunched { get; }

    public abstract bool Finished { get; }

    public abstract bool Completed { get; }

    /// <summary>The player takes part, and the event's time is on.</summary>
    public abstract bool CanSendScore { get; }

    public static bool CanShowInScreen(ScreenType screenType) => true;

    /// <summary>What a won level gives.</summary>
    public abstract int GetScoreValue(string levelUid);

    /// <summary>False when the event takes no score now.</summary>
    public abstract bool AddScore(string levelUid);

    public abstract void SubmitScore(Action<bool>? callback = null);

    public virtual bool ShouldShowIcon() => IsLaunched;
}
