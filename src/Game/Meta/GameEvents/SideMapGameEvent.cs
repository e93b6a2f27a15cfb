using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

/// <summary>A competition over levels of its own.</summary>
public abstract class SideMapGameEvent(
    GameEventConfig eventConfig,
    IContext context,
    IGlobalGameEventDataProvider dataProvider,
    IGlobalGameEventChangesNotifier changeNotifier) : CompetitionGameEvent(eventConfig, context, dataProvider, changeNotifier)
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.SideMap;

    public virtual ScreenType HomeScreen => ScreenType.SideMapScreen;

    public virtual ScreenType LevelScreen => ScreenType.SideMapLevelScreen;

    /// <summary>The name of the event's set of levels.</summary>
    public string? LocationUid => EventConfig.LevelsConfigName;

    public abstract int CurrentRound { get; }

    /// <summary>The id of the round's level.</summary>
    public abstract string? CurrentLevel { get; }

    /// <summary>Stays the same until the round is won.</summary>
    public abstract LevelState CurrentLevelState { get; }

    protected override bool HasTakenPart => IsReadyToQualify;

    public override bool CanShowInScreen(ScreenType screenType) => (screenType & ScreenType.SideMap) != 0;

    public abstract void CompleteRound();
}
