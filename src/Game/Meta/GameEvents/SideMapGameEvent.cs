using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>A competition over levels of its own.</summary>
public abstract class SideMapGameEvent : CompetitionGameEvent
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.SideMap;

    public virtual ScreenType HomeScreen => ScreenType.SideMapScreen;

    public virtual ScreenType LevelScreen => ScreenType.SideMapLevelScreen;

    public bool IsEnded => Status == GameEventStatus.Ended;

    public abstract int CurrentRound { get; }

    /// <summary>The id of the round's level.</summary>
    public abstract string? CurrentLevel { get; }

    /// <summary>Stays the same until the round is won.</summary>
    public abstract LevelState CurrentLevelState { get; }

    public override bool CanShowInScreen(ScreenType screenType) => (screenType & ScreenType.SideMap) != 0;

    public abstract void CompleteRound();
}
