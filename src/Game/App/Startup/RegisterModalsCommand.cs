using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.SideMap;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Meta.Store;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.App.Startup;

/// <summary>Says which controller and which view make each modal.</summary>
public sealed class RegisterModalsCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        var modals = (ModalsBuilder)context.Resolve<IModalsBuilder>();
        modals.RegisterView<GenericModalController, IGenericModalViewPresenter>(ModalsType.GenericModal);
        modals.RegisterView<NoConnectionModalController, INoConnectionModalViewPresenter>(ModalsType.NoConnectionModal);
        modals.RegisterView<CityLoadingModalController, ICityLoadingModalViewPresenter>(ModalsType.CityLoading);
        modals.RegisterView<ComingSoonModalController, IComingSoonModalViewPresenter>(ModalsType.ComingSoon);
        modals.RegisterView<StoreModalController, IComingSoonModalViewPresenter>(ModalsType.Store);
        modals.RegisterView<OutOfMovesGachaController, IComingSoonModalViewPresenter>(ModalsType.OutOfMovesGacha);
        modals.RegisterView<LevelSuccessController, ILevelSuccessViewPresenter>(ModalsType.LevelSuccess);
        modals.RegisterView<LevelSuccessVerticalLBController, ILevelSuccessViewPresenter>(ModalsType.LevelSuccessVerticalLB);
        modals.RegisterView<LevelSuccessNoLBController, ILevelSuccessViewPresenter>(ModalsType.LevelSuccessNoLB);
        modals.RegisterView<OutOfMovesController, IOutOfMovesViewPresenter>(ModalsType.LevelOutOfMoves);
        modals.RegisterView<OutOfMovesBoosterOfferController, IOutOfMovesBoosterOfferViewPresenter>(
            ModalsType.OutOfMovesBoosterOfferModal);
        modals.RegisterView<GameEventLoseLevelWarningController, IGameEventLoseLevelWarningViewPresenter>(
            ModalsType.GameEventLoseLevelWarning);
        modals.RegisterView<StartLevelController, IStartLevelViewPresenter>(ModalsType.LevelStart);
        modals.RegisterView<SideMapStartLevelController, IStartLevelViewPresenter>(ModalsType.RoundStart);
        modals.RegisterView<StartLevelAdRewardController, IStartLevelAdRewardViewPresenter>(ModalsType.StartLevelAdReward);
        modals.RegisterView<NoMoreLivesController, INoMoreLivesViewPresenter>(ModalsType.MapNoMoreLives);
        CurrentStatus = CommandStatus.Success;
    }
}
