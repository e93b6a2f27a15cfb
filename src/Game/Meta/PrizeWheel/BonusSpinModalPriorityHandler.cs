using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.PrizeWheel.Screens;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>Opens the bonus wheel once a day, and after a restart, while a spin of an earlier purchase waits.</summary>
public sealed class BonusSpinModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly GachaManager _gachaManager = context.Resolve<GachaManager>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();

    public override bool ShouldShow(ScreenType currentScreen) =>
        _gachaManager is { BonusSpinCount: > 0, IsBonusSpinOffered: false };

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _modalsBuilder.CreateModalView<StoreGachaController>(ModalsType.StoreGacha)!
            .Show(iapUid: "", onClose: null, ShowMode.Delayed);
        successCallback(true);
        yield break;
    }
}
