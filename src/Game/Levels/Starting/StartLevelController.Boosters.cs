/*
 * Leads from the start modal to a booster by video or by coins, and back again. AdButtonHandler
 * plays the first available placement, and ShowAdReward opens a modal that gets PlayButtonHandler
 * as its callback. PurchaseBooster hides the start modal in favour of an offer, whose callbacks
 * both end in ReturnFromOffer. Both paths hide the lives first, and ShowLivesAfterLoss restores
 * them only on a retry.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model;
using Tilewind.Services.Ads;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

// The two ways to a booster that the player has not got: a video and coins.
public partial class StartLevelController
{
    internal const string BoosterAdPlacement = "level_booster";
    internal const string AlternativeBoosterAdPlacement = "level_booster_alternative";

    private const string BoosterAdSource = "booster";

    private StartLevelAdRewardController? _startLevelAdRewardController;

    /// <summary>The video for a booster that can be seen now; null for none.</summary>
    internal static string? ChooseAdPlacement(VideoAdManager videoAds)
    {
        // Only the second check asks for logging, so nothing is logged by this choice while the
        // main placement is available.
        if (videoAds.IsAdAvailable(BoosterAdSource, BoosterAdPlacement, logAnalyticsEvent: false))
            return BoosterAdPlacement;

        return videoAds.IsAdAvailable(BoosterAdSource, AlternativeBoosterAdPlacement, logAnalyticsEvent: true)
            ? AlternativeBoosterAdPlacement
            : null;
    }

    private void AdButtonHandler()
    {
        if (_goButtonClicked)
            return;

        _startLevelAdRewardController ??=
            ModalsBuilder.CreateModalView<StartLevelAdRewardController>(ModalsType.StartLevelAdReward);
        SetVisibleLivesWidget(false);
        if (ChooseAdPlacement(_videoAdManager) is { } placement)
            _videoAdManager.TryToPlayVideoAd(BoosterAdSource, placement, ShowAdReward, ShowLivesAfterLoss);
        else
            ShowLivesAfterLoss();
    }

    private void ShowAdReward()
    {
        // Without a level state there is no stage to set the reward up with, so the start modal
        // closes instead.
        if (GetLevelState() is not { } levelState)
        {
            OnCloseButtonClicked();
            return;
        }

        _startLevelAdRewardController!.Setup((Stage)levelState.Stage, PlayButtonHandler);
        _startLevelAdRewardController.ShowModal(ShowMode.Immediate);
    }

    private void PurchaseBooster(string boosterUid)
    {
        Stage stage = Config.GetFromDictionary<ProgressionLevelConfig>(LevelUid).GetPaletteStage();
        SetVisibleLivesWidget(false);
        OutOfMovesBoosterOfferController offer =
            ModalsBuilder.CreateModalView<OutOfMovesBoosterOfferController>(ModalsType.OutOfMovesBoosterOfferModal)!;
        offer.SetupBooster(boosterUid, () => OnBoosterBought(boosterUid), ReturnFromOffer, stage, 0, "level_start");
        offer.ShowModal(ShowMode.Delayed);
        AudioProxy.PlaySound("EnablingPowerup");
        HideModal();
    }

    private void OnBoosterBought(string boosterUid)
    {
        // OnHide detaches the inventory handlers, so the view is refreshed here and not left to
        // the booster event.
        _playerManager.PlayerInventory!.EquipAutoBooster(boosterUid);
        RefreshBoosters();
        ReturnFromOffer();
    }

    private void ReturnFromOffer()
    {
        ShowLivesAfterLoss();
        // LevelUid and IsRetry are still set, so the modal reopens for the same attempt.
        ShowModal(ShowMode.Delayed);
    }

    private void ShowLivesAfterLoss()
    {
        if (IsRetry)
            SetVisibleLivesWidget(true);
    }
}
