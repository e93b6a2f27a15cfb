using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

// The two ways to a booster that the player has not got: a video and coins.
public partial class StartLevelController
{
    private const string BoosterAdSource = "booster";
    private const string BoosterAdPlacement = "level_booster";
    private const string AlternativeBoosterAdPlacement = "level_booster_alternative";

    private StartLevelAdRewardController? _startLevelAdRewardController;

    private void AdButtonHandler()
    {
        if (_goButtonClicked)
            return;

        _startLevelAdRewardController ??=
            ModalsBuilder.CreateModalView<StartLevelAdRewardController>(ModalsType.StartLevelAdReward);
        SetVisibleLivesWidget(false);
        if (ChooseAdPlacement() is { } placement)
            _videoAdManager.TryToPlayVideoAd(BoosterAdSource, placement, ShowAdReward, ShowLivesAfterLoss);
        else
            ShowLivesAfterLoss();
    }

    private string? ChooseAdPlacement()
    {
        if (_videoAdManager.IsAdAvailable(BoosterAdSource, BoosterAdPlacement, logAnalyticsEvent: false))
            return BoosterAdPlacement;

        return _videoAdManager.IsAdAvailable(BoosterAdSource, AlternativeBoosterAdPlacement, logAnalyticsEvent: true)
            ? AlternativeBoosterAdPlacement
            : null;
    }

    private void ShowAdReward()
    {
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
        _playerManager.PlayerInventory!.EquipAutoBooster(boosterUid);
        RefreshBoosters();
        ReturnFromOffer();
    }

    private void ReturnFromOffer()
    {
        ShowLivesAfterLoss();
        ShowModal(ShowMode.Delayed);
    }

    private void ShowLivesAfterLoss()
    {
        if (IsRetry)
            SetVisibleLivesWidget(true);
    }
}
