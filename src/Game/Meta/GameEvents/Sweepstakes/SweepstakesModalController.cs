using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>The base of the two modals that show a sweepstakes' progress bar.</summary>
public abstract class SweepstakesModalController<TViewPresenter>
    : MilestoneEventModalController<TViewPresenter, SweepstakesGameEvent>
    where TViewPresenter : class, IViewPresenter
{
    private IPlayerManager _playerManager = null!;

    protected IGameEventResourceManager Resources { get; private set; } = null!;

    /// <summary>The modal's name in analytics.</summary>
    protected abstract string ScreenName { get; }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _playerManager = context.Resolve<IPlayerManager>();
        Resources = context.Resolve<IGameEventResourceManager>();
    }

    /// <summary>Fills the view once it is there, and notes that the player has seen the current score.</summary>
    protected void Present(SweepstakesGameEvent gameEvent, Action<TViewPresenter> refresh) => DoWhenReady(() =>
    {
        refresh(View!);
        gameEvent.SetLastScoreSeenFor(gameEvent.Uid, gameEvent.CurrentScore);
        _playerManager.MarkDirty(force: false);
    });

    protected void LogTap(string family) => SweepstakesTaps.Log(family, ScreenName);

    protected void LogTerms() => LogTap(DauInteractions.Sweepstakes.Terms);

    protected virtual void ShowInfo()
    {
        LogTap(DauInteractions.Sweepstakes.Info);
        ModalsBuilder.ShowTutorial(new CompetitionEventTutorialModel(GameEvent!, skipCompetitors: true), ShowMode.Immediate);
    }
}
