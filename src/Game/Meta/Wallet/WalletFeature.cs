/*
 * Registers the reward modal, the wallet display and the services for lives, boosters and gifts.
 * AddAppServices makes one copy of the wallet HUD and takes two services from it, so both live and
 * die with the same scene object. The other services are plain objects created on the spot.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Meta.Lives;
using Tilewind.Ui.Effects.Overlays;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Wallet;

/// <summary>The wallet display, lives, boosters and the rewards of a win streak.</summary>
internal sealed class WalletFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<SdbRewardController, ISdbRewardViewPresenter>(ModalsType.SdbReward);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        // The HUD template must be preloaded by now and must carry both a UIWalletManager and an
        // OverlayEffectRenderer.
        SceneObject display =
            Templates.Copy(globalContext.Resolve<GenericResourceProvider>().GetPreloaded<SceneObject>(GenericResKeys.WalletHud)!);
        context.AddServiceToRegister<IUIWalletManager>(display.Get<UIWalletManager>()!);
        context.AddServiceToRegister(display.Get<OverlayEffectRenderer>()!);
        context.AddServiceToRegister<ILivesManager>(new LivesManager());
        context.AddServiceToRegister<IBoosterManager>(new BoostersManager());
        context.AddServiceToRegister(new SdbManager());
        context.AddServiceToRegister<IButlerGiftManager>(new ButlerGiftManager());
        // Only the factory is registered here; the handler gets its services when the factory is
        // called.
        context.AddAutoPopupHandler(PriorityHandlerNames.SdbIntro, static services => new SdbIntroModalPriorityHandler(services));
    }
}
