/*
 * Takes a tap on Play to the level, to another try or to an offer of lives. PlayButtonHandler
 * checks for an accepted tap and for lives, then runs the retry callback or StartLevel, which
 * reports a first start before it asks LevelStarter for the level. Without a life, OfferLives
 * replaces the modal with an offer that receives the action from MakeReturn, and that action sets
 * the modal up and shows it again.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Funnels;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

// What the main button does.
public partial class StartLevelController
{
    /// <summary>Asks for the level. The modal goes with the screen.</summary>
    protected virtual void StartLevel()
    {
        IsStartLevelRequested = true;
        // A missing level state does not match the pattern, so nothing is reported for it.
        if (GetLevelState() is { Stage: < 1 } levelState && GetTriesCount(levelState) == 0)
            ReportFirstStart();

        LevelStarter.StartLevel(LevelUid);
    }

    private void PlayButtonHandler()
    {
        AudioProxy.PlaySound("LevelGOButtonTap");
        if (_goButtonClicked)
            return;

        if (!_livesManager.CanPlayLevel)
        {
            OfferLives();
            return;
        }

        // Set only after the lives check, so a tap that led to the offer does not block the next
        // one.
        _goButtonClicked = true;
        if (IsRetry)
        {
            _retryCallback?.Invoke();
            HideModal();
        }
        else
        {
            StartLevel();
        }
    }

    private void ReportFirstStart()
    {
        ProgressionLevelConfig config = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid);
        FunnelEvent funnelEvent = FunnelEvent.FunnelEventWithLevel(config.Name ?? "", config.Uid);
        IPlayer player = _playerManager.Player!;
        // The step stored with the player keeps the event to one report per step name.
        if (!funnelEvent.ShouldBeRecord || player.IsNuxStepCompleted(funnelEvent.NuxName))
            return;

        Analytics.LogEvent(funnelEvent);
        player.AddNuxStepCompleted(funnelEvent.NuxName);
        _playerManager.MarkDirty(force: false);
    }

    private void OfferLives()
    {
        SetVisibleLivesWidget(false);
        NoMoreLivesController offer = ModalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
        offer.Setup(LevelUid, GetLevelState(), onSuccess: null, MakeReturn());
        offer.ShowModal(ShowMode.Immediate);
        HideModal();
    }

    /// <summary>
    /// Brings the modal back as it is now. After a loss the player still has to choose; a first start only comes back when
    /// there is a life for it.
    /// </summary>
    private Action MakeReturn()
    {
        string levelUid = LevelUid;
        if (!IsRetry)
        {
            return () =>
            {
                if (!_livesManager.CanPlayLevel)
                    return;

                SetupAsStartLevel(levelUid);
                ShowModal(ShowMode.Delayed);
            };
        }

        // Copied now, since another setup or DisposeContext may change the fields before the
        // action runs.
        var (goalViewHelper, goalSystem, level) = (_goalViewHelper!, _goalSystem!, _level!);
        var (retry, exit) = (_retryCallback!, _exitCallback!);
        return () =>
        {
            SetupAsRetryLevel(goalViewHelper, goalSystem, level, retry, exit);
            ShowModal(ShowMode.Delayed);
            SetVisibleLivesWidget(true);
        };
    }
}
