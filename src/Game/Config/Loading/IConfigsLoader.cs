using FBConfig;
using Tilewind.Config.Resolvers;

namespace Tilewind.Config.Loading;

/// <summary>Fetches configuration files.</summary>
public interface IConfigsLoader
{
    /// <summary>Asks the server for newer files and does not wait for them.</summary>
    void SendLoadConfigsCommand();

    /// <summary>Returns the manifest entry of a file, or null.</summary>
    ConfigMetadataT? GetManifestConfigInfo(string key);

    IReadOnlyList<IConfigResolver> GetConfigsToLoad();
}
