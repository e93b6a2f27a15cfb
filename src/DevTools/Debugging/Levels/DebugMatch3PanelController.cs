using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Promotions;
using Tilewind.Player;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>Starts any level, marks levels as passed, and changes the weekly trophies and the butler streak.</summary>
internal sealed class DebugMatch3PanelController : DebugPanelController
{
    private List<LevelState> LevelStates => Player.PlayerDO.LevelStates!;

    /// <summary>Marks the first levels of the main map as passed. Each adds a star.</summary>
    public static void ChangeStageOnLocations(IContext context, Stage stage, int numberOfLevelsToChange)
    {
        var playerManager = context.Resolve<IPlayerManager>();
        var locationManager = context.Resolve<ILocationManager>();
        var config = context.Resolve<IConfig>();
        IPlayer player = playerManager.Player!;
        ILocation location = locationManager.MainProgressionLocation;
        List<LevelState> levelStates = player.PlayerDO.LevelStates!;
        LevelState? last = null;
        for (int index = 0; index < numberOfLevelsToChange && HasStateAt(index); index++)
        {
            last = levelStates[index];
            location.SetLevelStateStage(last, (int)Stage.Better, force: true);
            last.Type = (int)LevelStateType.AvailableToPlay;
            location.SetLevelStateStage(last, Math.Max(last.Stage, (int)stage), force: true);
            last.FinishAllStages = stage == Stage.Complete;
            location.IncWins();
            location.IncWins();
            playerManager.AddStar(1);
        }

        Profile profile = context.Resolve<IAccountManager>().Profile;
        profile.HighestPassedLevelId = location.GetHighestPassedLevelUid();
        if (last is not null)
        {
            NoteLastLevel(last, location, player.CurrentEpisodeScene);
            locationManager.OnLevelPassed(last.SourceUid!, nextStageReached: true, grindReplays: 0, isStartedLevelPlay: true);
        }

        TrophiesValidator.CalculateTrophies(
            player.PlayerDO, profile, config.TryGetDefaultFromDictionary<SystemConfig>().MaxProgressionLevel);
        context.Resolve<PromotionManager>().Refresh();

        bool HasStateAt(int index)
        {
            string uid = $"level{index + 1}";
            if (index == levelStates.Count && config.Get<ProgressionLevelConfig>()!.ContainsKey(uid))
                levelStates.Add(new LevelState { SourceUid = uid });

            return index < levelStates.Count;
        }
    }

    protected override void OnInit(DebugRows rows)
    {
        rows.Command("Level, as 12 or level12:3", "Go to level", GoToLevelButtonHandler);
        rows.Command(
            "Number of levels",
            "Pass levels",
            input => ChangeStageOnLocations(DebugScreenController.Context, Stage.Better, input.Number ?? 0));
        rows.Command("Trophies", "Add weekly trophies", OnWeeklyTrophiesAddClicked);
        rows.Command("Streak", "Set butler streak", input => Player.ButlerStreak = input.Number ?? Player.ButlerStreak);
    }

    private static void NoteLastLevel(LevelState level, ILocation location, string? lastScene) => new LastLevelPlayedData
    {
        LastPlayedMarkerUid = level.SourceUid,
        AnimationsBaseLevelUid = level.SourceUid,
        LevelUid = level.SourceUid,
        ProgressUpdate = false,
        LevelStage = level.Stage,
        LevelOutcome = LevelOutcome.Win,
        Location = location.Uid,
        LastScenePlayed = lastScene,
    }.Save();

    private void GoToLevelButtonHandler(UiInputField input)
    {
        if (!TryParseTargetLevel(input.Text, out string uid, out int stageNumber))
            return;

        if (!Config.Get<ProgressionLevelConfig>()!.ContainsKey(uid))
        {
            EngineLog.Error("Couldn't find level with uid " + uid);
            return;
        }

        // The save lists only the levels that the player has reached, so the position comes from the uid.
        bool isMainLevel = Resolve<ILevelsOrderingManager>().TryParseLevelUid(uid, out string location, out int number)
            && location.Length == 0;
        ChangeStageOnLocations(DebugScreenController.Context, Stage.Better, isMainLevel ? number - 1 : 0);
        Resolve<LevelStarter>().StartLevelWithStage(uid, Math.Clamp(stageNumber, 1, (int)Stage.Best + 1) - 1);
    }

    /// <summary>Reads a level's number or uid, with an optional stage from 1 after a colon. A failure is logged.</summary>
    private bool TryParseTargetLevel(string text, out string uid, out int stageNumber)
    {
        string[] pieces = text.Trim().ToLowerInvariant().Split(':');
        (uid, stageNumber) = (pieces[0].Trim(), 1);
        if (text.Length == 0)
        {
            EngineLog.Error("Empty level field");
            return false;
        }

        if (pieces.Length > 1 && !int.TryParse(pieces[1], CultureInfo.InvariantCulture, out stageNumber))
            EngineLog.Error("Couldn't parse stage index: " + pieces[1]);

        if (!int.TryParse(uid, CultureInfo.InvariantCulture, out int number))
            return true;

        if (number < 1 || number > LevelStates.Count)
        {
            EngineLog.Error($"Level number {number} is out of range 1-{LevelStates.Count}");
            return false;
        }

        uid = LevelStates[number - 1].SourceUid ?? "";
        return true;
    }

    private void OnWeeklyTrophiesAddClicked(UiInputField input)
    {
        var weekly = Resolve<WeeklyLeaderboardManager>();
        if (input.Number is not { } trophies || weekly.TryAddWeeklyTrophy(trophies) < 1)
            return;

        IPlayerManager playerManager = PlayerManager;
        weekly.TrySubmitToWeeklyLeaderboard(success =>
        {
            if (success)
                playerManager.MarkDirty(force: true);
        });
    }
}
