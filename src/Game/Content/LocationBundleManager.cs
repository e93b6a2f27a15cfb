using Tilewind.App.Logging;

namespace Tilewind.Content;

/// <summary>Knows which bundles the locations of the map need.</summary>
public partial class LocationBundleManager
{
    /// <summary>How much of a location is there, from 0 to 1. One without bundles needs no loading.</summary>
    public virtual float GetLocationLoadingProgress(string locationUid)
    {
        QzvDebug.LogError(LogCat.AssetBundle, "Not bundles found for " + locationUid);
        return 1;
    }
}
