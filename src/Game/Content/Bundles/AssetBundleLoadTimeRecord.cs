using Tilewind.Ui.Screens;

namespace Tilewind.Content.Bundles;

/// <summary>How long one bundle took to load, and why it was loaded.</summary>
public sealed class AssetBundleLoadTimeRecord
{
    public string assetBundleName = "";
    public long time;
    public float bundleStartLoadingTime;
    public float bundleEndLoadingTime;
    public string triggeredByAsset = "";
    public string triggeredByBundleDependency = "";
    public string loadHandler = "";
    public long size;
    public ScreenType screenType;
    public bool isDuringTransition;
}
