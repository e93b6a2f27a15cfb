using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DailyTasks;

/// <summary>Asks for the side button of the daily tasks once the feature is unlocked.</summary>
public sealed class DailyTaskHudAssetReference(string assetName) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } = assetName;

    public bool ShouldBeInstantiated(IContext context) =>
        context.Resolve<IDailyTasksManager>().ShouldShowHud(context.Resolve<IScreensManager>().GetCurrentScreenType());
}
