using Tilewind.App.Contexts;
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.DailyTasks;

/// <summary>The side button always exists, and hides itself while the feature is locked.</summary>
public sealed class DailyTasksHudAssetReference(string assetName) : IGenericHudDrivenAssetReference
{
    public string AssetName { get; set; } = assetName;

    public bool ShouldBeInstantiated(IContext context) => true;
}
