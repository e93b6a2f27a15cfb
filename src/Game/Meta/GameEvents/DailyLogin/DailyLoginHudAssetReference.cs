using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>Asks for the calendar's side button once a day can be collected.</summary>
public sealed class DailyLoginHudAssetReference(string assetName) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } = assetName;

    public bool ShouldBeInstantiated(IContext context) => context.Resolve<DailyLoginManager>().ShouldShowHud;
}
