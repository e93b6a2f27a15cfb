/*
 * Gathers what the main sweepstakes modal shows and connects its buttons to handlers. Setup awaits
 * the progress data but only starts the video load, so the modal can open while the video is still
 * loading; the view awaits that task itself. The handlers come from the base class.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

/// <summary>The main modal of a sweepstakes: its video, the player's progress, and the list of prizes.</summary>
public sealed class SweepstakesGameEventModalController : SweepstakesModalController<ISweepstakesGameEventViewPresenter>
{
    private IAssetsManager _assetsManager = null!;
    /// <summary>
    /// Stays 0 until Setup has loaded the progress, and ends the screen name.
    /// </summary>
    private int _milestoneNumber;

    protected override string ScreenName => DauInteractions.Sweepstakes.SweepstakesEventScreen + _milestoneNumber;

    /// <summary>Loads the modal's pictures. The caller shows the modal afterwards.</summary>
    /// <param name="closeCallback">Receives whether the play button closed the modal.</param>
    public async Task Setup(SweepstakesGameEvent gameEvent, Action<bool>? closeCallback)
    {
        SetEvent(gameEvent, closeCallback);
        var progress = await SweepstakesProgressbarWidgetData.CreateViewModelAsync(gameEvent, Resources);
        // Counted before Present, so the screen name and the view model carry the same number.
        _milestoneNumber = gameEvent.CountReachedMilestones();
        // The task is passed on unawaited, and the view that receives its result also has to
        // dispose it.
        var video = _assetsManager.LoadAsync<EventVideoClip>($"{gameEvent.EventResourceId}_{GameEventResKeys.GameEventVideo}");
        Present(gameEvent, view => view.Refresh(new SweepstakesGameEventViewModel(video, _milestoneNumber, progress)));
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _assetsManager = context.Resolve<IAssetsManager>();
    }

    protected override void Subscribe(ISweepstakesGameEventViewPresenter view)
    {
        view.OkButtonPressedEvent += CloseToPlay;
        view.InfoButtonPressedEvent += ShowInfo;
        view.TermsButtonPressedEvent += LogTerms;
    }

    /// <summary>
    /// Has to remove the same handlers that Subscribe adds; one left behind would run twice per
    /// press after the next Subscribe.
    /// </summary>
    protected override void Unsubscribe(ISweepstakesGameEventViewPresenter view)
    {
        view.OkButtonPressedEvent -= CloseToPlay;
        view.InfoButtonPressedEvent -= ShowInfo;
        view.TermsButtonPressedEvent -= LogTerms;
    }
}
