using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Lives;

namespace Tilewind.Meta.Wallet;

/// <summary>The wallet display, lives, boosters and the rewards of a win streak.</summary>
internal sealed class WalletFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister<IUIWalletManager>(new UIWalletManager());
        context.AddServiceToRegister<ILivesManager>(new LivesManager());
        context.AddServiceToRegister<IBoosterManager>(new BoostersManager());
        context.AddServiceToRegister(new SdbManager());
        context.AddServiceToRegister<IButlerGiftManager>(new ButlerGiftManager());
    }
}
