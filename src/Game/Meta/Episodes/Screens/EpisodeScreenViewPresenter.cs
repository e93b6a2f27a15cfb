using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes.Screens;

public sealed partial class EpisodeScreenViewPresenter : ScreensViewPresenter, IEpisodeScreenViewPresenter
{
    [Authored]
    internal UiButton _levelButton = null!;

    private IEventDispatcher _eventDispatcher = null!;

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _levelButton.Clicked.Clear();
        _levelButton.Clicked.Add(AskForLevel);
    }

    private void AskForLevel()
    {
        LevelFlowRequestedEvent request = _eventDispatcher.GetMessage<LevelFlowRequestedEvent>();
        request.Set(false, true);
        _eventDispatcher.TriggerEvent(request);
    }
}
