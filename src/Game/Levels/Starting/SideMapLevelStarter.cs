/*
 * Starts levels that belong to the map of the current side map event. GetLevelRemoteData describes
 * the level, and StartLevel opens the event's own level screen with a command that loads it. Both
 * depend on FindEvent and give up when no such event is running.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Starting;

/// <summary>Takes the player into a level of an event's own map.</summary>
public sealed class SideMapLevelStarter : LevelStarter
{
    private IGameEventManager _gameEventManager = null!;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _gameEventManager = context.Resolve<IGameEventManager>();
    }

    /// <summary>
    /// Gives null without a running event or a row for the level. The level state is made afresh
    /// with the Good stage, whatever the player did before.
    /// </summary>
    public override LevelRemoteData? GetLevelRemoteData(string levelUid)
    {
        if (FindEvent(levelUid) is null || FindRow(levelUid) is not { } row)
            return null;

        return new LevelRemoteData(row, new LevelState { Stage = (int)Stage.Good }, isSideMapLevel: true);
    }

    /// <summary>
    /// Needs CurrentLevelRemoteData to be set beforehand; without it the call returns and no screen
    /// is shown.
    /// </summary>
    public override void StartLevel(string levelUid)
    {
        if (FindEvent(levelUid) is not { } gameEvent || CurrentLevelRemoteData is not { } level)
            return;

        LoadingProcessTracker.LogShowScreen(
            gameEvent.LevelScreen.ToString(), ScreensManager.GetTrackingPreviousScreenType(), "SideMapStartLevel");
        ScreensBuilder.ShowScreen(gameEvent.LevelScreen, new LoadLevelAsyncCommand(level), ScreenType.None);
        NoteFreeBoosters();
    }

    /// <summary>
    /// The uid only serves the error message: the current event is returned whichever level is
    /// asked for. An event of another type counts as none.
    /// </summary>
    private SideMapGameEvent? FindEvent(string levelUid)
    {
        var gameEvent = _gameEventManager.GetCurrentSideMapEvent() as SideMapGameEvent;
        if (gameEvent is null)
            QzvDebug.LogError(LogCat.General, $"Game event for side map level {levelUid} not found");

        return gameEvent;
    }
}
