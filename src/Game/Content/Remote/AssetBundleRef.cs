using Engine.Content;

namespace Tilewind.Content.Remote;

/// <summary>A downloaded bundle that is held in memory.</summary>
internal sealed record AssetBundleRef(BundleFile AssetBundle, int Version, string Url);
