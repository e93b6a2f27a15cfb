using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Episodes.Screens;

public sealed class EpisodeScreenViewPresenter : ScreensViewPresenter, IEpisodeScreenViewPresenter
{
    [Authored]
    internal UiButton _levelButton = null!;

    [Authored]
    internal LocalizedTextPro _levelButtonText = null!;

    private IConfig _config = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ILevelByFlowProvider _levelByFlowProvider = null!;

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _config = context.Resolve<IConfig>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _levelByFlowProvider = context.Resolve<ILevelByFlowProvider>();
        _levelButton.ReplaceOnClick(AskForLevel);
    }

    protected override void OnShow()
    {
        base.OnShow();
        ShowNextLevel();
    }

    /// <summary>After the last level the button leads on without a number.</summary>
    private void ShowNextLevel()
    {
        string? levelUid = _levelByFlowProvider.GetNextLevelInLevelFlow()?.SourceUid;
        if (levelUid is not null && _config.Get<ProgressionLevelConfig>() is { } levels
            && levels.TryGetValue(levelUid, out ProgressionLevelConfig level))
            _levelButtonText.SetTextId("START_LEVEL_TITLE", [LevelConfigExtensions.GetLevelName(level)]);
        else
            _levelButtonText.SetTextId("START_LEVEL_AD_REWARD_BUTTON_TITLE");
    }

    private void AskForLevel()
    {
        LevelFlowRequestedEvent request = _eventDispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(false, true);
        _eventDispatcher.TriggerEvent(request);
    }
}
