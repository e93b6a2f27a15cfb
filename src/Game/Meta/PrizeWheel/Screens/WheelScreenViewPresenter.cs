using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.PrizeWheel.Screens;

/// <summary>The base of both wheel screens: the wheel, its odds, and the draw when the player stops it.</summary>
public abstract class WheelScreenViewPresenter : ModalsViewPresenter
{
    [Authored]
    internal GachaWheelPresenter _gachaWheelPresenter = null!;

    [Authored]
    internal OddsPanel _oddsPanel = null!;

    /// <summary>The prizes that the wheel approaches with the longer, winning stop.</summary>
    [Authored]
    internal GachaPrizeType _gachaPrizeTypesToConsiderWinning;

    private ProbWeightedList<Prize>? _shownPrizes;
    private Prize? _selectedPrize;

    protected GachaManager GachaManager { get; private set; } = null!;

    protected abstract GachaType GachaType { get; }

    /// <summary>Puts a deal on the wheel and on the odds panel. The next spin is drawn from it.</summary>
    protected void ShowPrizes(ProbWeightedList<Prize> prizes)
    {
        _shownPrizes = prizes;
        _oddsPanel.Setup(prizes);
        _gachaWheelPresenter.ProvideListOfPrizes([.. prizes], GachaManager.SlotCount);
    }

    /// <summary>Called when the spin has been used up; the wheel is still on its way to the prize.</summary>
    protected abstract void OnPrizeDrawn(Prize prize);

    protected abstract void OnWheelStopped(Prize prize);

    protected override void OnContextInitialized(IContext context)
    {
        GachaManager = context.Resolve<GachaManager>();
        _gachaWheelPresenter.Init(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        UnsubscribeFromWheel();
        _gachaWheelPresenter.TriedToStopSpin += SelectPrize;
        _gachaWheelPresenter.WheelStopped += ClaimPrize;
    }

    protected override void OnHide()
    {
        base.OnHide();
        UnsubscribeFromWheel();
        _gachaWheelPresenter.Hide();
    }

    private void UnsubscribeFromWheel()
    {
        _gachaWheelPresenter.TriedToStopSpin -= SelectPrize;
        _gachaWheelPresenter.WheelStopped -= ClaimPrize;
    }

    private void SelectPrize()
    {
        Prize prize = _selectedPrize = _shownPrizes!.GetRandom((int)GachaPrizeType.All)!;
        _gachaWheelPresenter.SetWaitingForTheEndOfTheSpin();
        _gachaWheelPresenter.SpinToSlot(_shownPrizes.IndexOf(prize), (_gachaPrizeTypesToConsiderWinning & prize.Type) != 0);
        GachaManager.Roll(GachaType);
        OnPrizeDrawn(prize);
    }

    private void ClaimPrize() => OnWheelStopped(_selectedPrize!);
}
