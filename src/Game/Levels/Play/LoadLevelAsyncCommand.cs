using FBConfig;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Player;

namespace Tilewind.Levels.Play;

/// <summary>Loads a level and makes it the one that is played next.</summary>
public class LoadLevelAsyncCommand : CommandBase
{
    private LevelRemoteData? _levelData;

    /// <summary>Creates the command without a level; call <see cref="SetLeveRemoteData"/> before it runs.</summary>
    public LoadLevelAsyncCommand()
    {
    }

    public LoadLevelAsyncCommand(LevelRemoteData levelData)
    {
        _levelData = levelData;
    }

    /// <summary>Zero, so that this command does not count towards the progress of a screen change.</summary>
    public override int LeafCommandsCount => 0;

    public LoadLevelAsyncCommand SetLeveRemoteData(LevelRemoteData levelData)
    {
        _levelData = levelData;
        return this;
    }

    public LoadLevelAsyncCommand ResetCommand()
    {
        Reset();
        return this;
    }

    protected override void CommandExecutionStart(IContext context)
    {
        base.CommandExecutionStart(context);
        LoadAsync(context).Forget();
    }

    private async Task LoadAsync(IContext context)
    {
        LevelRemoteData data = _levelData!;
        ProgressionLevelConfig row = context.Resolve<IConfig>().Get<ProgressionLevelConfig>()![data.Config.Uid];

        // Every level is played at its first stage. One that is won already keeps its stage in the save.
        LevelState state = data.State.Stage == LevelHelper.PlayOnlyStage
            ? data.State
            : new LevelState { SourceUid = data.State.SourceUid, Stage = LevelHelper.PlayOnlyStage };
        string file = Level.GetLevelFullName(row, LevelHelper.PlayOnlyStage);
        var loader = context.Resolve<ILevelLoader>();
        var playerManager = context.Resolve<IPlayerManager>();
        var locations = context.Resolve<ILocationManager>();
        var spawners = context.Resolve<SpawnerSettingsManager>();
        try
        {
            await loader.LoadLevelAsync(file, CancellationToken.None);

            // Another level was asked for meanwhile, which must not be overtaken by this one.
            if (_levelData != data)
                return;

            // A server copy may have replaced the player while the level was loading.
            if (state == data.State && locations.GetLevelState(row.Uid) is { Stage: LevelHelper.PlayOnlyStage } current)
                state = current;

            ILevel level = loader.GetLoadedLevel();
            level.SetupRemoteData(
                new LevelRemoteData(row, state, isSideMapLevel: false), spawners.SpawnerSettings, allowAutoFixGoals: true);
            playerManager.SetCurrentLevel(level);
            CurrentStatus = CommandStatus.Success;
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            if (_levelData == data)
                CurrentStatus = CommandStatus.Failure;
        }
    }
}
