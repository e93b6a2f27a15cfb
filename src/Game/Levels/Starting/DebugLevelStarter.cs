/*
 * Replaces the base class's start with a direct one: it looks up the level's row, pairs it with a
 * new state at stage 0 and opens the level screen with a load command of its own.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Starting;

/// <summary>Opens any level of the main map as if it had never been played.</summary>
public sealed class DebugLevelStarter : LevelStarter
{
    public override void StartLevel(string levelUid)
    {
        if (!Config.Get<ProgressionLevelConfig>()!.TryGetValue(levelUid, out ProgressionLevelConfig row))
        {
            // An unknown level leaves the player on the current screen.
            QzvDebug.LogError(LogCat.General, $"Level config {levelUid} not found");
            return;
        }

        var data = new LevelRemoteData(row, new LevelState { SourceUid = levelUid, Stage = 0 }, isSideMapLevel: false);
        ScreensBuilder.ShowScreen(ScreenType.LevelScreen, new LoadLevelAsyncCommand(data), ScreenType.None);
    }
}
