using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Player;

namespace Tilewind.Match3.Assist.LevelAim;

/// <summary>Decides whether the player is meant to win a level, and tells every move how the player stands.</summary>
/// <remarks>What follows from it for the new tiles, its namesake one folder up decides.</remarks>
public sealed partial class AssistSystem : IAssistParamsProvider, IContextInitializable, IContextReleasable
{
    private static readonly HashSet<Type> s_requiredConfigs = [typeof(AssistSystemConfig)];

    private IConfig _config = null!;
    private IEventDispatcher? _eventDispatcher;
    private IPlayerManager? _playerManager;
    private IMatch3SpecialVoiceoversPlayer? _voPlayer;
    private LevelHolder? _levelHolder;
    private WinValueDeterminer _winValueDeterminer = new();

    /// <summary>The settings in force, or the empty row.</summary>
    private AssistSystemConfig _currentAssistSystemConfig;

    public void InitializeByContext(IContext context)
    {
        _prevLastGoalProgressAchieved = 0;
        _voPlayer = context.Resolve<IMatch3SpecialVoiceoversPlayer>(allowNull: true);

        if (_levelHolder is null)
        {
            _levelHolder = context.Resolve<LevelHolder>();
            _eventDispatcher = context.Resolve<IEventDispatcher>();
            SetupAssistConfig(context.Resolve<IConfig>(), changedConfigs: null);
            Config.Config.OnConfigUpdated -= SetupAssistConfig;
            Config.Config.OnConfigUpdated += SetupAssistConfig;
        }

        _eventDispatcher!.RemoveListener<EndTurnEvent>(EndTurnHandler);
        _eventDispatcher.AddListener<EndTurnEvent>(EndTurnHandler);
        _playerManager = context.Resolve<IPlayerManager>();
    }

    public void ReleaseByContext(IContext context)
    {
        _eventDispatcher?.RemoveListener<EndTurnEvent>(EndTurnHandler);
        Config.Config.OnConfigUpdated -= SetupAssistConfig;
        _voPlayer = null;
    }

    /// <summary>Takes over the configuration, unless only others have changed; the level goes on by its old settings.</summary>
    public void SetupAssistConfig(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        if (changedConfigs is not null && !changedConfigs.Overlaps(s_requiredConfigs))
            return;

        _config = config;
        _winValueDeterminer = new WinValueDeterminer();
    }

    public AssistParams GetAssistParams(
        int remainingMoves,
        int totalMoves,
        AssistState progressAchieved,
        AssistState originalAssistState)
    {
        float lossValue = CalculateLossValue(totalMoves - remainingMoves, totalMoves);
        float winValue = CalculateWinValue(progressAchieved, originalAssistState);
        return new AssistParams.Builder()
            .SetWinLossValue(winValue, lossValue)
            .SetPlayerSkillModifiers(
                _playerManager?.GetOnAimToWinSkillModifier() ?? 0,
                _playerManager?.GetOnAimToLoseSkillModifier() ?? 0)
            .SetAssisSystemConfig(_currentAssistSystemConfig)
            .GetResult();
    }
}
